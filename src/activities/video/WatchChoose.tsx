import { Text, View } from 'react-native';
import { getFileUrl } from '@/base/files';
import type { ElementChoice } from '@/base/records';
import { TCB_BASE } from '@/base/settings';
import { formatSeconds } from '@/base/time';
import { useLoaded } from '@/base/useLoaded';
import { useOnScreen } from '@/base/useOnScreen';
import { VideoPlayer } from '@/platform/VideoPlayer';
import type { ActivityProps } from '@/practice/activity/props';
import { ChoiceQuestion, questionText, rightPlaces } from '@/practice/choice';
import { choiceRules, QuizPage, useQuiz } from '@/practice/quiz';
import { firstTip } from '@/practice/tips';
import { IconFont } from '@/ui/IconFont';
import { Ink, ms, StyleSheet, s, Type } from '@/ui/theme';
import { FilmActions } from './FilmActions';
import { FilmNote } from './FilmNote';

/** What the back end knows of a film. */
interface VideoData {
  /** Places in the file storage. */
  file?: string;
  pic?: string;
  title?: string;
  /** Milliseconds. */
  duration?: number;
}

/** A question that the film leaves open has -1 for an answer: whatever was chosen is right. */
function rightOf(choice: ElementChoice) {
  const [first = Number.NaN] = rightPlaces(choice);
  return first === -1 ? 'any' : [first];
}

const rules = choiceRules('看视频选择', rightOf);

/** A short film, and questions about it. */
export function WatchChoose(props: ActivityProps) {
  const quiz = useQuiz(props, rules);
  const { visit, content, questions, answer } = quiz;
  const id = firstTip(content?.tips);
  const { client } = visit.services;
  const { answer: film } = useLoaded(
    async () => (id ? client.get<VideoData>('/api/book/getVideo', { id }) : null),
    id,
  );
  return (
    <QuizPage quiz={quiz} size="big" onNext={() => props.setEndPopout(true)}>
      <Film visit={visit} film={film ?? {}} contentTitle={content?.ctitle} />
      <View style={styles.divider}>
        <View style={styles.line} />
        <Text style={styles.task}>观看视频，然后完成选择</Text>
        <View style={styles.line} />
      </View>
      {questions.map(({ element, elementIdx, answer: chosen, step }, i) => (
        <ChoiceQuestion
          key={elementIdx}
          number={i + 1}
          text={questionText(element.content)}
          choice={element.choices?.[0]}
          explain={element.choices?.[0]?.explain}
          chosen={chosen}
          right={step === 'saved' ? rightOf(element.choices?.[0] ?? {}) : undefined}
          onChoose={(place) => answer(elementIdx, place)}
        />
      ))}
      <FilmNote />
    </QuizPage>
  );
}

interface FilmProps extends Pick<Parameters<typeof FilmActions>[0], 'visit'> {
  film: VideoData;
  contentTitle?: string;
}

function Film({ visit, film, contentTitle }: FilmProps) {
  const { file, pic, title = '', duration = 0 } = film;
  const isOnScreen = useOnScreen();
  const address = file ? TCB_BASE + file : '';
  const poster = pic ? getFileUrl(pic) : undefined;
  const length = formatSeconds(Math.round(duration / 1000));
  return (
    <View style={styles.film}>
      {!!address && (
        <VideoPlayer
          url={address}
          poster={poster}
          title={title}
          paused={isOnScreen ? undefined : true}
          style={styles.player}
        />
      )}
      <View style={styles.facts}>
        <Text role="heading" numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <View style={styles.row}>
          <Text numberOfLines={1} style={[styles.fact, styles.book]}>
            {visit.params.tbTitle}
          </Text>
          <IconFont name="course-time" size={ms(14)} color={Ink.muted} />
          <Text style={styles.fact}>{length}</Text>
        </View>
      </View>
      <FilmActions
        visit={visit}
        // The address without its host.
        name={address.split('/').slice(3).join('/')}
        film={{ action: 'watch&choose', videoUri: address, videoName: title, videoDate: length }}
        shareTitle={title || contentTitle}
        imageUrl={poster}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  film: { gap: s(16) },
  player: { width: '100%', aspectRatio: 1 / 0.56, borderRadius: s(8) },
  facts: { gap: s(4) },
  title: { ...Type.title, fontWeight: '600', color: Ink.strong },
  row: { flexDirection: 'row', alignItems: 'center', gap: s(4) },
  fact: { ...Type.note, color: Ink.muted },
  book: { flexShrink: 1, marginRight: s(8) },
  divider: { flexDirection: 'row', alignItems: 'center', gap: s(12) },
  line: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Ink.line },
  task: { ...Type.label, color: Ink.muted },
});
