import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import type { useGradedAnswer } from '@/practice/answering';
import { TurningRing } from '@/practice/frame/TurningRing';
import type { WordDefinition } from '@/practice/word/definitions';
import { IconFont, type IconName } from '@/ui/IconFont';
import { Text } from '@/ui/Text';
import { TextTap } from '@/ui/TextTap';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { useAnnounce } from '@/ui/useAnnounce';
import { Face, type FaceColors, faces, ResultSentence } from './Face';
import { WordFace } from './WordFace';

interface MakeCardFrontProps {
  definition: WordDefinition;
  isTurned: boolean;
  answer: Pick<ReturnType<typeof useGradedAnswer>, 'phase' | 'heard' | 'error' | 'grade' | 'again'>;
  isPlaying: boolean;
  onPlay(): void;
  /** Tells of a fault in the word. */
  onReport(): void;
}

interface Band {
  colors: FaceColors;
  icon: IconName;
  text: string;
}

const bandOf = (score: number): Band =>
  score >= 90
    ? { colors: faces.green, icon: 'qiandao2', text: '你做的很好！' }
    : score >= 71
      ? { colors: faces.yellow, icon: 'Like', text: '有改善地方，看看老师反馈' }
      : { colors: faces.red, icon: 'zhongxinjiazai', text: '学习是一个过程，重新练习' };

/** The word, and after that the pupil's sentence with what the teacher says of it. */
export function MakeCardFront({ answer, isTurned, onReport, ...word }: MakeCardFrontProps) {
  const { heard, error, grade, again } = answer;
  if (heard === undefined) return <WordFace isTurned={isTurned} {...word} />;

  const band = grade && bandOf(grade.score);
  const colors = band?.colors ?? faces.purple;
  const verdict = band ? (
    <Verdict mark={<IconFont name={band.icon} size={ms(17)} color={colors.line} />} text={band.text} />
  ) : error ? (
    <Verdict mark={<View style={styles.ring} />} text="批改异常" />
  ) : (
    <Verdict mark={<TurningRing />} text="Ai批改中..." />
  );
  return (
    <Face colors={colors}>
      <View style={isTurned ? styles.columns : styles.rows}>
        <ResultSentence text={heard} colors={colors} isTurned={isTurned} verdict={verdict} />
        <ScrollView
          nestedScrollEnabled
          style={styles.fill}
          contentContainerStyle={[styles.teacher, isTurned && styles.middle]}
        >
          <TextTap
            label="老师点评"
            icon="feedback"
            color={Ink.muted}
            onPress={onReport}
            style={styles.remark}
          />
          {!!grade?.comment && <Text style={styles.comment}>{grade.comment}</Text>}
          {!!error && (
            <TextTap
              label="重新批改"
              icon="zhongxinjiazai"
              color={Ink.wrong}
              textStyle={styles.again}
              onPress={again}
              style={styles.refresh}
            />
          )}
        </ScrollView>
      </View>
    </Face>
  );
}

function Verdict({ mark, text }: { mark: ReactNode; text: string }) {
  useAnnounce(text);
  return (
    <View role="status" style={styles.verdict}>
      {mark}
      <Text style={styles.verdictText}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { flex: 1, gap: s(16) },
  columns: { flex: 1, flexDirection: 'row' },
  fill: { flex: 1 },
  teacher: { flexGrow: 1, gap: s(8), paddingHorizontal: s(20), paddingBottom: s(20) },
  middle: { justifyContent: 'center' },
  remark: { alignSelf: 'flex-start', flexDirection: 'row-reverse' },
  comment: { ...Type.body, color: Ink.strong },
  refresh: { alignSelf: 'center', marginTop: s(24) },
  again: { ...Type.lead, textDecorationLine: 'underline' },
  verdict: { flexDirection: 'row', alignItems: 'center', gap: s(6) },
  verdictText: { ...Type.body, flexShrink: 1, color: Ink.soft },
  ring: {
    width: ms(14),
    height: ms(14),
    borderRadius: ms(7),
    borderWidth: 2,
    borderColor: Ink.muted,
  },
});
