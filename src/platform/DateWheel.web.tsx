import { StyleSheet, View } from 'react-native';
import type { DateWheelProps, OpenDateDialog } from './DateWheel.types';

const upTo = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, at) => from + at);

/** Year, month and day as lists, which phones' browsers show as wheels. */
export function DateWheel({ value, earliest, latest, onChange }: DateWheelProps) {
  const [year, month, day] = [value.getFullYear(), value.getMonth(), value.getDate()];
  const daysIn = (ofYear: number, ofMonth: number) => new Date(ofYear, ofMonth + 1, 0).getDate();
  /** The nearest day that can be chosen: 31 January becomes 28 February. */
  function choose(toYear: number, toMonth: number, toDay: number) {
    const date = new Date(toYear, toMonth, Math.min(toDay, daysIn(toYear, toMonth)));
    onChange(date < earliest ? earliest : date > latest ? latest : date);
  }
  return (
    <View style={styles.wheel}>
      <Choice
        label="年"
        value={year}
        options={upTo(earliest.getFullYear(), latest.getFullYear())}
        onChange={(chosen) => choose(chosen, month, day)}
      />
      <Choice
        label="月"
        value={month + 1}
        options={upTo(1, 12)}
        onChange={(chosen) => choose(year, chosen - 1, day)}
      />
      <Choice
        label="日"
        value={day}
        options={upTo(1, daysIn(year, month))}
        onChange={(chosen) => choose(year, month, chosen)}
      />
    </View>
  );
}

interface ChoiceProps {
  label: string;
  value: number;
  options: number[];
  onChange(value: number): void;
}

const Choice = ({ label, value, options, onChange }: ChoiceProps) => (
  <select
    aria-label={label}
    value={value}
    onChange={({ target }) => onChange(Number(target.value))}
    style={{
      font: 'inherit',
      fontSize: 18,
      padding: '12px 8px',
      border: 0,
      borderRadius: 8,
      background: '#F5F5F7',
    }}
  >
    {options.map((option) => (
      <option key={option} value={option} label={`${option}${label}`} />
    ))}
  </select>
);

/** A browser has no such dialog. */
export const openDateDialog: OpenDateDialog | undefined = undefined;

const styles = StyleSheet.create({
  wheel: { flexDirection: 'row', justifyContent: 'center', gap: 12, paddingVertical: 24 },
});
