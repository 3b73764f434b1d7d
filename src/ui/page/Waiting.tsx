import { View } from 'react-native';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { Ink, StyleSheet, s, Type } from '../theme';
import { useLongWait } from '../useLongWait';
import { PlainPage } from './PlainPage';

interface WaitingProps {
  text?: string;
  /** False on a tab, which has no page to go back to. */
  showBackButton?: boolean;
}

/** Stands in for a page that is loading, with its back button. */
export function Waiting({ text, showBackButton }: WaitingProps) {
  const isLong = useLongWait();
  return (
    <PlainPage showBackButton={showBackButton} hairline={false}>
      {isLong && (
        <View accessible role="status" aria-label={text ?? '正在加载'} style={styles.middle}>
          <Spinner size="large" />
          {!!text && <Text style={styles.text}>{text}</Text>}
        </View>
      )}
    </PlainPage>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(16), paddingBottom: s(80) },
  text: { ...Type.body, color: Ink.soft },
});
