import { ActivityIndicator, Text, View } from 'react-native';
import { Colors, hexAlpha, ms, StyleSheet, s } from '../theme';
import { useLongWait } from '../useLongWait';
import { Header } from './Header';

interface WaitingProps {
  text?: string;
  /** A tab has no way back. */
  showBackButton?: boolean;
}

/** A page on its way, with the way back. */
export function Waiting({ text, showBackButton }: WaitingProps) {
  const isLong = useLongWait();
  return (
    <View style={styles.page}>
      <Header showBackButton={showBackButton} hairline={false} />
      {isLong && (
        <View accessible role="status" aria-label={text ?? '正在加载'} style={styles.middle}>
          <ActivityIndicator size="large" color={Colors.light.tint} />
          {!!text && <Text style={styles.text}>{text}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: s(16), paddingBottom: s(80) },
  text: { fontSize: ms(15), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.6) },
});
