import { ScrollView, useWindowDimensions, View } from 'react-native';
import { isTablet } from '@/base/device';
import { router } from '@/base/router';
import { EvaluateLoading } from '@/speech/EvaluateLoading';
import { IconFont } from '@/ui/IconFont';
import { Picture } from '@/ui/Picture';
import { Tap } from '@/ui/Tap';
import { Text } from '@/ui/Text';
import { column, Ground, Ink, ms, Radius, StyleSheet, s, shadow, Type } from '@/ui/theme';
import type { IpaPhonemeEntry } from './entries';
import { frameAddress } from './guideFiles';
import type { Phoneme } from './usePhoneme';
import { Verdict } from './Verdict';
import { verdictOf } from './verdicts';

interface PhonemeGuideProps {
  entry: IpaPhonemeEntry;
  /** The phoneme's kind, where the lesson has words of its own for it. */
  type?: string;
  phoneme: Phoneme;
}

/** How a phoneme is made: the moving mouth, what to do, what to beware of, and a film. */
export function PhonemeGuide({ entry, type = entry.type, phoneme }: PhonemeGuideProps) {
  const { width, height } = useWindowDimensions();
  const isTurned = width > height;
  const { frames, name, content = [], tips, video } = entry;
  const { score, message, phase } = phoneme;
  const isScoring = phoneme.bar.show || phase === 'waiting' || phase === 'grading';
  const symbol = `/${name}/`;
  const openFilm = () => router.navigate('/video', { url: video, title: `${type} ${symbol}` });
  return (
    <ScrollView contentContainerStyle={[styles.page, isTurned && styles.turnedPage]}>
      <View>
        <View style={styles.stage}>
          <View accessible role="img" style={styles.mouth} aria-label={`${symbol} 的口形`}>
            {frames.map(({ img }, i) => (
              <Picture
                key={i}
                path={frameAddress(img)}
                style={[StyleSheet.absoluteFill, { opacity: i === phoneme.shown ? 1 : 0 }]}
              />
            ))}
          </View>
          {!isScoring && !message && <Verdict score={score} style={styles.verdict} />}
        </View>
        <View style={styles.status}>
          <EvaluateLoading isLine phase={phase} error={!!message} text={message} />
        </View>
        <Text role="heading" style={styles.title}>
          {type} <Text style={{ color: verdictOf(score)?.ink }}>{symbol}</Text>
        </Text>
      </View>
      <View style={[styles.advice, isTurned && styles.turnedAdvice]}>
        <View style={[styles.lines, isTurned && styles.turnedLines]}>
          {content.map((line, i) => (
            <Text key={i} style={styles.line}>
              {i + 1}. {line}
            </Text>
          ))}
          {!!tips && <Text style={[styles.line, styles.tips]}>注意：{tips}</Text>}
        </View>
        {!!video && (
          <Tap label="视频指导" onPress={openFilm} style={styles.film}>
            <View style={styles.poster}>
              <Picture
                path="assets/ipa-video-poster.jpg"
                contentFit="cover"
                style={StyleSheet.absoluteFill}
              />
              <View style={styles.start}>
                <IconFont name="kaishi1" size={ms(18)} color={Ink.onColor} />
              </View>
            </View>
            <Text style={styles.filmTitle}>视频指导</Text>
          </Tap>
        )}
      </View>
    </ScrollView>
  );
}

const DIAMETER = 240;
const styles = StyleSheet.create({
  page: {
    ...column,
    flexGrow: 1,
    paddingHorizontal: s(20),
    // A tablet has more room than there is to show.
    paddingTop: s(isTablet ? 48 : 16),
    paddingBottom: s(36),
  },
  turnedPage: { maxWidth: s(820), flexDirection: 'row', alignItems: 'center', gap: s(32) },
  stage: { width: s(DIAMETER), height: s(DIAMETER), alignSelf: 'center' },
  mouth: { flex: 1, overflow: 'hidden', borderRadius: s(DIAMETER / 2), backgroundColor: Ground.quiet },
  verdict: { position: 'absolute', left: s(-16), bottom: 0, ...shadow('rgba(17, 24, 28, 0.14)', 0, 3, 10) },
  status: { height: s(36), justifyContent: 'center' },
  title: { ...Type.display, fontWeight: '600', color: Ink.strong, textAlign: 'center' },
  advice: { gap: s(16), marginTop: s(12) },
  turnedAdvice: { flex: 1, flexDirection: 'row', alignItems: 'center', marginTop: 0 },
  lines: { gap: s(6), padding: s(16), borderRadius: s(Radius.big), backgroundColor: Ground.quiet },
  turnedLines: { flex: 1 },
  line: { ...Type.lead, color: Ink.soft },
  tips: { color: Ink.strong },
  film: { alignSelf: 'flex-end', alignItems: 'center', gap: s(4) },
  poster: {
    width: s(136),
    height: s(76),
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: s(Radius.default),
  },
  start: { padding: s(8), borderRadius: s(20), backgroundColor: 'rgba(17, 24, 28, 0.55)' },
  filmTitle: { ...Type.note, color: Ink.soft },
});
