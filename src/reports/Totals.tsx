import { Text, View } from 'react-native';
import { isTablet } from '@/base/device';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Colors, ms, StyleSheet, s } from '@/ui/theme';

interface RenderCountProps {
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
        <IconFont name={icon} size={ms(16)} color={Colors.light.tint} />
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
    flex: 1,
    alignItems: 'center',
    gap: s(4),
    paddingVertical: s(12),
    borderRadius: s(14),
    backgroundColor: '#fff',
    boxShadow: '0 4px 16px rgba(17, 24, 28, 0.05)',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  title: { fontSize: ms(13), lineHeight: ms(18), color: '#6B7672' },
  unit: { fontSize: ms(13), color: '#6B7672' },
  value: {
    fontSize: ms(isTablet ? 26 : 22),
    fontWeight: 'bold',
    color: Colors.light.text,
    fontVariant: ['tabular-nums'],
  },
});
