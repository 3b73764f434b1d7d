import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useLoaded } from '@/base/useLoaded';
import type { ActivityProps } from '@/practice/activity/props';
import { useStudyTime, useVisit, type useVisitView } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { useListening } from '@/practice/listening';
import { Ground, StyleSheet } from '@/ui/theme';
import { isReadTo } from './readAloud';
import { TextBody } from './TextBody';
import { useTextSound } from './useTextSound';

/** The "read" and "newread" actions: a text to hear and understand, and the ways to read it aloud. */
export function TextReader(props: ActivityProps) {
  const view = useVisit<undefined>(props, { onMissing: 'leave' });
  return view.status === 'ready' ? <TextPage view={view} /> : <VisitNotice visit={view.visit} />;
}

function TextPage({ view }: { view: ReturnType<typeof useVisitView<undefined>> }) {
  const { visit, content, elements } = view;
  const { upId, tbuId, practiceIdx } = visit.params;
  const { tbcId } = visit.coordinates;
  const title = content?.title || visit.title;
  const sound = useTextSound({ title, sentences: elements, kind: 'read' });
  useListening(sound.listening, '课文阅读', visit.coordinates);
  // What is heard in the loop counts by itself, with the screen off too.
  useStudyTime(visit.time.study, !(sound.isLooping && sound.isPlaying));
  useFinish(view, sound);
  return (
    <View style={styles.page}>
      <HeaderPlan title={visit.title} headerLeft={content?.title} />
      <TextBody
        title={title}
        sentences={elements}
        passageMap={content?.passageMap}
        sound={sound}
        teacher={{ path: '/api/book/teacher', about: { tbuId, tbcId } }}
        practice={{ upId, tbuId, practiceIdx, contentid: tbcId }}
      />
    </View>
  );
}

/** The task is done once its last sentence has been heard, or was read aloud in one of the practices of the text. */
function useFinish(
  { visit, elements, records }: ReturnType<typeof useVisitView<undefined>>,
  { last, isHeard }: ReturnType<typeof useTextSound>,
) {
  const elementIdx = elements.length - 1;
  const [wasDone] = useState(!!records[elementIdx]);
  const { answer: isRead } = useLoaded(async () => !wasDone && isReadTo(visit, last));
  const isDone = !wasDone && (isHeard || isRead);
  useEffect(() => {
    if (isDone) void visit.saveOrTell({ elementIdx, score: 100, result: '' });
  }, [isDone, visit, elementIdx]);
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.backdrop },
});
