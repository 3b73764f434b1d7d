import { type ComponentType, useEffect, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { unlessKnown } from '@/practice/activity/ActivityVisit';
import type { ElementProps } from '@/practice/activity/EachElement';
import type { ActivityProps } from '@/practice/activity/props';
import { useStudyTime, useVisit } from '@/practice/activity/useVisit';
import { VisitNotice } from '@/practice/activity/VisitNotice';
import { CupBadge } from '@/practice/frame/CupBadge';
import { useCupCredit } from '@/practice/frame/useCupCredit';
import { Header } from '@/ui/page';
import { PreferredOrientationLocker } from '@/ui/preferredOrientation';
import { Text } from '@/ui/Text';
import { Ground, Ink, ms, StyleSheet, Type } from '@/ui/theme';
import { useRoomForTwo } from '@/ui/useRoomForTwo';
import { LeftPanel } from './LeftPanel';
import { Reading, ReadingContext } from './Reading';

export interface PadQuestionProps extends ElementProps {
  /** For `useHeaderCups`. */
  setCups(count: number): void;
}

/** Shows above the passage, and credits, what a question has just earned. */
export function useHeaderCups(setCups: PadQuestionProps['setCups'], count: number) {
  useEffect(() => {
    setCups(count);
    return () => setCups(0);
  }, [setCups, count]);
}

interface PassagePadProps extends ActivityProps {
  /** What to do, above the questions. */
  task: string;
  /** What the cups count for. */
  reason: string;
  question: ComponentType<PadQuestionProps>;
}

/** On tablets: the passage beside its questions, on a screen that lies on its side. */
export function PassagePad({ task, reason, question: Question, ...props }: PassagePadProps) {
  const view = useVisit(props, { shows: unlessKnown });
  const { visit, status, current, content, record, isAgain, index, shown, turn } = view;
  const [reading] = useState(() => new Reading());
  const [cups, setCups] = useState(0);
  useCupCredit(cups, { reason, remark: visit.title });
  // A browser's window may stay upright.
  const { width, height } = useWindowDimensions();
  const isUpright = width < height;
  const hasRoomForTwo = useRoomForTwo();
  if (status !== 'ready' || !current) return <VisitNotice visit={visit} />;
  return (
    <ReadingContext value={reading}>
      <PreferredOrientationLocker orientation="landscape" />
      <View style={styles.page}>
        <View style={hasRoomForTwo && styles.header}>
          <View style={hasRoomForTwo && styles.passage}>
            <Header
              title={visit.title}
              leftStyle={styles.side}
              rightStyle={[styles.side, styles.end]}
              right={!!cups && <CupBadge key={turn} count={cups} />}
            />
          </View>
          <View style={hasRoomForTwo && styles.question}>
            <Header
              left={
                <Text numberOfLines={1} style={styles.task}>
                  {task}
                </Text>
              }
              leftStyle={styles.taskPlace}
              right={
                <Text style={styles.progress}>
                  {index + 1}/{shown.length}
                </Text>
              }
            />
          </View>
        </View>
        <View style={[styles.panels, isUpright && styles.upright]}>
          <View style={isUpright ? styles.question : styles.passage}>
            <LeftPanel content={content} />
          </View>
          <View style={styles.question}>
            <TimedQuestion
              key={turn}
              question={Question}
              {...{ visit, content, record, isAgain, ...current }}
              setCups={setCups}
            />
          </View>
        </View>
      </View>
    </ReadingContext>
  );
}

function TimedQuestion({
  question: Question,
  ...props
}: PadQuestionProps & Pick<PassagePadProps, 'question'>) {
  useStudyTime(props.visit.time.study);
  return <Question {...props} />;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  header: { flexDirection: 'row' },
  side: { width: ms(96), maxWidth: '30%' },
  end: { alignItems: 'flex-end' },
  taskPlace: { width: 'auto', flexShrink: 1 },
  task: { ...Type.label, color: Ink.muted },
  progress: { ...Type.label, fontWeight: '600', color: Ink.soft },
  panels: { flex: 1, flexDirection: 'row' },
  upright: { flexDirection: 'column' },
  passage: { flex: 2 },
  question: { flex: 1 },
});
