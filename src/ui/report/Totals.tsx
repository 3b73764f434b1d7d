import { View } from 'react-native';
import { IconFont, type IconName } from '@/ui/IconFont';
import { card, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { Text } from '../Text';

export interface RenderCountProps {
  icon: IconName;
  title: string;
  count: number;
  unit: string;
}

/** One figure of a report. */
export const RenderCount = ({ icon, title, count, unit }: RenderCountProps) => (
  <Card icon={icon} title={title} values={[[count, unit]]} />
);

export const RenderTime = ({ seconds }: { seconds: number }) => (
  <Card
    icon="daojishi"
    title="时长"
    values={[
      [Math.floor(seconds / 60), '分'],
      [Math.floor(seconds % 60), '秒'],
    ]}
  />
);

interface CardProps extends Pick<RenderCountProps, 'icon' | 'title'> {
  values: [value: number, unit: string][];
}

function Card({ icon, title, values }: CardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <IconFont name={icon} size={ms(16)} color={Ink.tint} />
        <Text style={styles.title}>{title}</Text>
      </View>
      <Text style={styles.unit}>
        {values.map(([value, unit]) => (
          <Text key={unit}>
            <Text style={styles.value}>{value}</Text> {unit}{' '}
          </Text>
        ))}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    ...card,
    flex: 1,
    alignItems: 'center',
    gap: s(4),
    paddingVertical: s(12),
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  title: { ...Type.note, color: Ink.soft },
  // The line is as high as the larger values in it.
  unit: { ...Type.note, lineHeight: Type.display.lineHeight, color: Ink.soft },
  value: { ...Type.display, fontWeight: 'bold', color: Ink.strong, fontVariant: ['tabular-nums'] },
});
