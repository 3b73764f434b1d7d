import { type StyleProp, View, type ViewStyle } from 'react-native';
import { IconFont } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { Ground, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { verdictOf } from './verdicts';

interface VerdictProps {
  /** 0 to 100. Without a score there is no verdict. */
  score: number;
  style?: StyleProp<ViewStyle>;
}

/** What a pupil hears of a score: a face and a few words. */
export function Verdict({ score, style }: VerdictProps) {
  const verdict = verdictOf(score);
  useAnnounce(verdict?.text);
  if (!verdict) return null;
  const { icon, text, color } = verdict;
  return (
    <View accessible role="status" aria-label={text} style={[styles.verdict, style]}>
      <IconFont name={icon} size={ms(24)} color={color} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  verdict: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: s(6),
    paddingHorizontal: s(10),
    paddingVertical: s(5),
    borderRadius: s(20),
    backgroundColor: Ground.page,
  },
  text: { ...Type.lead, fontWeight: '600' },
});
