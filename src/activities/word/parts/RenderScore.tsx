import { View } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ground, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';

const verdicts = [
  { least: 85, icon: 'biaoqing', size: 41, color: '#3BC97C', text: '真棒' },
  { least: 60, icon: 'huanbucuo-xuanzhong1', size: 41, color: '#FFCC4D', text: '还不错' },
  { least: Number.NEGATIVE_INFINITY, icon: 'kulian', size: 43, color: '#EC654C', text: '重点练习' },
] as const;

/** What a child reads in place of a score, over the lower left edge of the picture. */
export function RenderScore({ score }: { score: number }) {
  const verdict = verdicts.find(({ least }) => score >= least);
  useAnnounce(verdict?.text);
  if (!verdict) return null;
  return (
    <View role="status" style={styles.place}>
      <View style={styles.face}>
        <IconFont name={verdict.icon} size={ms(verdict.size)} color={verdict.color} />
      </View>
      <Text style={styles.text}>{verdict.text}</Text>
    </View>
  );
}

const FACE = s(50);

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    left: '8%',
    bottom: -FACE / 2,
    height: FACE,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: s(4),
  },
  face: {
    width: FACE,
    height: FACE,
    borderRadius: FACE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.page,
  },
  text: { ...Type.note, color: '#333' },
});
