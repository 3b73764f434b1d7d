import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { getFileUrl } from '@/base/files';
import { useLoaded } from '@/base/useLoaded';
import type { ActivityProps } from '@/practice/activity/props';
import { useStudyTime, useVisit, type useVisitView } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import { HeaderPlan } from '@/practice/frame/HeaderPlan';
import { sayNoSound, useSafeSoundPlayer } from '@/speech/sound';
import { Ground, StyleSheet } from '@/ui/theme';
import { AskTeacher } from './AskTeacher';
import { ReadAloudFooter } from './ReadAloudFooter';
import { isReadTo } from './readAloud';
import { SentenceList } from './SentenceList';

/** The "read" and "newread" actions: a text to hear and understand, and the ways to read it aloud. */
export function TextReader(props: ActivityProps) {
  const view = useVisit<undefined>(props, { onMissing: 'leave' });
  return view.status === 'ready' ? <TextPage view={view} /> : <VisitNotice visit={view.visit} />;
}

function TextPage({ view }: { view: ReturnType<typeof useVisitView<undefined>> }) {
  const { visit, content, elements } = view;
  const sound = useSafeSoundPlayer();
  const [current, setCurrent] = useState<number>();
  const finish = useFinish(view);
  useStudyTime(visit);

  function hear(at: number) {
    setCurrent(at);
    sound.stop();
    const url = getFileUrl(elements[at]?.exampleAudio);
    if (url) sound.play({ url, onEnd: (finished) => finished && finish(at), onLoadError: sayNoSound });
    else finish(at);
  }

  const { upId, tbuId, practiceIdx } = visit.params;
  const { tbcId } = visit.coordinates;
  const title = content?.title || visit.title;
  return (
    <View style={styles.page}>
      <HeaderPlan
        title={visit.title}
        headerLeft={content?.title}
        rightNode={
          <AskTeacher
            title={title}
            sentences={elements}
            path="/api/book/teacher"
            about={{ tbuId, tbcId }}
            silence={sound.stop}
          />
        }
      />
      <SentenceList
        sentences={elements}
        passageMap={content?.passageMap}
        current={current}
        isPlaying={!!sound.playing}
        onPress={hear}
      />
      {elements.some(({ exampleAudio }) => exampleAudio) && (
        <ReadAloudFooter
          text={{ upId, tbuId, practiceIdx, title, contentid: tbcId, contentSize: elements.length }}
        />
      )}
    </View>
  );
}

/** The task is done once its last sentence has been heard, or was read aloud in one of the practices of the text. */
function useFinish({ visit, elements, records }: ReturnType<typeof useVisitView<undefined>>) {
  const heard = elements.findLastIndex(({ exampleAudio }) => exampleAudio);
  const last = heard < 0 ? elements.length - 1 : heard;
  const elementIdx = elements.length - 1;
  const isDone = !!records[elementIdx];
  const { answer: isRead } = useLoaded(async () => !isDone && isReadTo(visit, last));
  useEffect(() => {
    if (isRead) void visit.saveOrTell({ elementIdx, score: 100, result: '' });
  }, [isRead, visit, elementIdx]);
  return (at: number) => {
    if (at === last && !isDone) void visit.saveOrTell({ elementIdx, score: 100, result: '' });
  };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.backdrop },
});
