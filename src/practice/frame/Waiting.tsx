import { ActivityIndicator, Text, View } from 'react-native';
import { Header } from '@/ui/page';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { useLongWait } from '@/ui/useLongWait';

/** A page on its way, with the way back. */
export function Waiting({ text }: { text?: string }) {
  const isLong = useLongWait();
  return (
    <View style={styles.page}>
      <Header hairline={false} />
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
