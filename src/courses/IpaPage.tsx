import { View } from 'react-native';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { loadPhonemes } from '@/phonetics/guideFiles';
import { Pending } from '@/ui/Pending';
import { GradientPageScroll } from '@/ui/page';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ink, StyleSheet, s, smallCard, Type } from '@/ui/theme';
import { PlanButton } from './PlanButton';

/** The book that teaches the sounds of English in lessons. */
const phonetics = { tbId: 102011, tbuId: 10201101, reviewNum: 20 };

/** All sounds of English, each with its guide, and the lessons about them. */
export function IpaPage() {
  const { answer: phonemes = [], failed, retry } = useLoaded(loadPhonemes);
  const kinds = [...new Set(phonemes.map(({ type }) => type))];
  return (
    <GradientPageScroll
      back
      title="音标"
      contentContainerStyle={styles.content}
      footer={<PlanButton {...phonetics} />}
    >
      {phonemes.length === 0 && <Pending failed={failed} onRetry={retry} />}
      {kinds.map((kind) => (
        <View key={kind} style={styles.kind}>
          <Text role="heading" style={styles.title}>
            {kind}
          </Text>
          <View style={styles.symbols}>
            {phonemes
              .filter(({ type }) => type === kind)
              .map(({ name }) => (
                <Tap key={name} label={`/${name}/`} onPress={() => openPhoneme(name)} style={styles.symbol}>
                  <Text style={styles.name}>{name}</Text>
                </Tap>
              ))}
          </View>
        </View>
      ))}
    </GradientPageScroll>
  );
}

const openPhoneme = (Phone: string) =>
  router.navigate('/course/ipa-single', { title: '国际音标', curPhonemes: JSON.stringify([{ Phone }]) });

const styles = StyleSheet.create({
  content: { ...column, gap: s(24), paddingTop: s(12) },
  kind: { gap: s(12) },
  title: { ...Type.lead, fontWeight: '600', color: Ink.strong },
  symbols: { flexDirection: 'row', flexWrap: 'wrap', gap: s(12) },
  symbol: { ...smallCard, minWidth: s(56), alignItems: 'center', padding: s(12) },
  name: { ...Type.heading, color: Ink.strong },
});
