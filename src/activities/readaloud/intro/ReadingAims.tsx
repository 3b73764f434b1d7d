import { View } from 'react-native';
import { MyButton } from '@/practice/frame/MyButton';
import { type Paragraph, passageFigures } from '@/practice/passage';
import { Fact } from '@/ui/Fact';
import { Picture } from '@/ui/Picture';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, smallCard, Type } from '@/ui/theme';

interface ReadingAimsProps {
  rows: Paragraph[];
  level: string;
  aim: Parameters<typeof passageFigures>[2];
  isPlaying: boolean;
  onToggle(): void;
}

/** How fast to read a text, how long that takes, and the button that plays it. */
export function ReadingAims({ rows, level, aim, isPlaying, onToggle }: ReadingAimsProps) {
  const { words, speed, target } = passageFigures({ rows }, level, aim);
  return (
    <View style={styles.bar}>
      <Picture path="assets/action/test/apple.png" style={styles.apple} />
      <View style={styles.figures}>
        <Text style={styles.aim}>
          熟读目标：<Text style={styles.speed}>{speed}</Text>词/分钟
        </Text>
        <View style={styles.row}>
          <Fact icon="daojishi" text={target} />
          <Fact icon="citiao" text={`${words}词`} />
        </View>
      </View>
      <MyButton
        className="green"
        name={isPlaying ? 'pause' : 'kaishi1'}
        label={isPlaying ? '暂停' : '播放全文'}
        onClick={onToggle}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { ...smallCard, flexDirection: 'row', alignItems: 'center', gap: s(12), padding: s(12) },
  apple: { width: s(44), height: s(44), borderRadius: s(22) },
  figures: { flex: 1, gap: s(4) },
  aim: { ...Type.body, color: Ink.strong },
  speed: { fontWeight: '700', color: Ink.tint },
  row: { flexDirection: 'row', gap: s(16) },
});
