import DateTimePicker, { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform, StyleSheet } from 'react-native';
import type { DateRange, DateWheelProps, OpenDateDialog } from './DateWheel.types';

const optionsOf = ({ value, earliest, latest }: DateRange) =>
  ({ mode: 'date', value, minimumDate: earliest, maximumDate: latest }) as const;

/** Year, month and day as wheels, for a sheet of the app. */
export const DateWheel = ({ onChange, ...range }: DateWheelProps) => (
  <DateTimePicker
    {...optionsOf(range)}
    display="spinner"
    locale="zh-CN"
    themeVariant="light"
    style={styles.wheel}
    onValueChange={(_, date) => onChange(date)}
  />
);

/** Absent where dates are chosen with the wheel. */
export const openDateDialog: OpenDateDialog | undefined =
  Platform.OS === 'android'
    ? (range) =>
        new Promise((resolve, reject) =>
          DateTimePickerAndroid.open({
            ...optionsOf(range),
            onValueChange: (_, date) => resolve(date),
            onDismiss: () => resolve(undefined),
            onError: reject,
          }),
        )
    : undefined;

// The wheels have a width of their own.
const styles = StyleSheet.create({ wheel: { alignSelf: 'center' } });
