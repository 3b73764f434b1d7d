import { View } from 'react-native';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { entryBox } from './entryBox';

interface PracticeRowProps {
  icon: IconName;
  title: string;
  /** Small facts in one line; what is empty is left out. */
  facts: (string | false | undefined)[];
  /** 0 to 100. */
  score?: number;
  onPress(): void;
}

/** A practice that the pupil can open again. */
export const PracticeRow = ({ icon, title, facts, score, onPress }: PracticeRowProps) => (
  <Tap
    label={title}
    details={[...facts, score !== undefined && `${Math.round(score)}分`]}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.icon}>
      <IconFont name={icon} size={ms(22)} color={Ink.tint} />
    </View>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.title}>
        {title}
      </Text>
      <Text numberOfLines={1} style={styles.facts}>
        {facts.filter(Boolean).join(' · ')}
      </Text>
    </View>
    {score === undefined ? (
      <IconFont name="right" size={ms(16)} color={Ink.faint} />
    ) : (
      <Text style={styles.score}>{Math.round(score)}分</Text>
    )}
  </Tap>
);

const styles = StyleSheet.create({
  row: entryBox,
  icon: {
    width: ms(44),
    height: ms(44),
    borderRadius: ms(22),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Ground.tint,
  },
  texts: { flex: 1, gap: s(4) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  facts: { ...Type.note, color: Ink.muted },
  score: { ...Type.title, fontWeight: '700', color: Ink.tint },
});
