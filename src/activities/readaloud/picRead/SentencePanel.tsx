import { ScrollView, View } from 'react-native';
import type { KeyPhrase } from '@/base/records';
import type { ElementProps } from '@/practice/activity/EachElement';
import { useFavorite } from '@/practice/activity/useFavorite';
import { Star } from '@/practice/frame/Star';
import { type Band, bandOf } from '@/practice/sentence/bands';
import { ScoredSentence } from '@/practice/sentence/ScoredSentence';
import { HINTS } from '@/speech/EvaluateLoading';
import { IconFont, type IconName } from '@/ui/IconFont';
import { IconTap } from '@/ui/IconTap';
import { Text } from '@/ui/Text';
import { column, hexAlpha, Ink, ms, Radius, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { useHelp } from '../help';
import { PhrasedText } from '../PhrasedText';
import { SentenceNotes } from '../SentenceNotes';
import type { PictureReading } from './usePictureSentence';

interface SentencePanelProps extends ElementProps {
  reading: PictureReading;
  onPhrase(phrase: KeyPhrase): void;
  /** The sentence has a fault. */
  onReport(): void;
}

const verdicts: Record<Band, { text: string; icon: IconName; cups: number }> = {
  top: { text: '太棒了', icon: 'good', cups: 3 },
  middle: { text: '还不错哦', icon: 'like', cups: 2 },
  low: { text: '请听示范', icon: 'tixing-1', cups: 1 },
};

/** The sentence over its picture, and how the reading of it stands. */
export function SentencePanel({
  visit,
  element,
  elementIdx,
  reading,
  onPhrase,
  onReport,
}: SentencePanelProps) {
  const { attempt, sentence } = reading;
  const { grade } = attempt;
  const [isExplained] = useHelp();
  const favorite = useFavorite(visit, 1, elementIdx);
  const verdict = grade && verdicts[bandOf(grade.score)];
  useAnnounce(verdict?.text);
  return (
    <View style={styles.panel}>
      <ScrollView style={styles.texts} contentContainerStyle={styles.text}>
        {grade && grade.result.words.length > 0 ? (
          <ScoredSentence
            {...grade.result}
            colors={{ good: '#59C48A', low: '#FF8684' }}
            style={styles.sentence}
          />
        ) : (
          <PhrasedText
            sentence={sentence}
            phrases={element.hb_keyword}
            onPhrase={onPhrase}
            style={styles.sentence}
          />
        )}
        {isExplained && <SentenceNotes element={element} style={styles.notes} />}
      </ScrollView>
      <View style={styles.row}>
        <IconTap
          label="反馈内容错误"
          icon={verdict?.icon ?? 'tixing-1'}
          size={18}
          color={Ink.onColor}
          onPress={onReport}
        />
        <Text role="status" style={styles.status}>
          {verdict?.text ?? statusOf(reading)}
        </Text>
        {verdict && (
          <View accessible aria-label={`${verdict.cups}个奖杯`} style={styles.cups}>
            {Array.from({ length: verdict.cups }, (_, i) => (
              <IconFont key={i} name="jiangbei" size={ms(18)} color="#FFCE7A" />
            ))}
          </View>
        )}
        <Star
          book="好句本"
          isOn={favorite.isFavorite}
          onPress={favorite.toggle}
          color={Ink.onColor}
          style={styles.star}
        />
      </View>
    </View>
  );
}

function statusOf({ attempt: { phase, error }, isHeard }: PictureReading): string {
  if (isHeard) return '请听示范';
  if (phase === 'starting' || phase === 'recording') return '请跟读';
  if (phase === 'waiting' || phase === 'grading') return '识别中...';
  return error ? (HINTS[error] ?? '没听清，请再说一次') : '请听示范';
}

const styles = StyleSheet.create({
  panel: {
    ...column,
    width: '92%',
    flexShrink: 1,
    gap: s(12),
    padding: s(16),
    borderRadius: s(Radius.big),
    backgroundColor: hexAlpha('#11181C', 0.6),
  },
  /** As high as its texts, unless the screen is too low for them. */
  texts: { flexGrow: 0 },
  text: { gap: s(12) },
  sentence: { ...Type.display, fontWeight: '600', color: Ink.onColor },
  notes: { color: hexAlpha('#ffffff', 0.85) },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(8) },
  status: { ...Type.body, color: Ink.onColor },
  cups: { flexDirection: 'row', gap: s(4) },
  star: { marginLeft: 'auto' },
});
