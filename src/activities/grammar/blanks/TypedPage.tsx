import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { useVisitView } from '@/practice/activity/useVisit';
import type { AiExplainProps } from '@/practice/frame/AiExplain';
import { AiTeacher } from '@/practice/frame/AiTeacher';
import { Continue } from '@/practice/frame/Continue';
import { HeaderPlan, type HeaderPlanProps } from '@/practice/frame/HeaderPlan';
import {
  AnswerInput,
  type AnswerInputHandle,
  type AnswerInputProps,
  useKeyboardMetrics,
} from '@/practice/typing';
import { column, Ground, StyleSheet, s } from '@/ui/theme';
import { touches } from '@/ui/touches';
import { TypedBar, type TypedBarProps } from './TypedBar';
import type { useTyping } from './useTyping';

interface TypedPageProps
  extends Pick<HeaderPlanProps, 'title' | 'headerLeft'>,
    Omit<TypedBarProps, 'onDelete' | 'isSubmitted' | 'isLifted' | 'ways'>,
    Pick<AnswerInputProps, 'onTab' | 'onShortcut'> {
  visit: ActivityVisit;
  typing: ReturnType<typeof useTyping>;
  cups: number;
  /** Once the answer is handed in. */
  verdict?: 'success' | 'error';
  /** The expected answers, which the result bar shows. */
  references: string[];
  teacher: Omit<AiExplainProps, 'onClose' | 'success'>;
  /** What the next key of a real keyboard changes. */
  typed: string;
  children: ReactNode;
}

/** A window of less height can't hold the answer, its result and the drawn keyboard at once. */
const LOW = 640;
/** Above the keyboard: where there is less, the result takes its small form. */
const ROOM = s(500);

/** The page of a question whose blanks are filled by typing. */
export function TypedPage({
  visit,
  typing,
  cups,
  verdict,
  references,
  teacher,
  children,
  ...props
}: TypedPageProps) {
  const { index, shown } = useVisitView(visit);
  const { ways, sight } = typing;
  const { reserve } = useKeyboardMetrics(ways.system);
  const { height } = useWindowDimensions();
  const [barHeight, setBarHeight] = useState(0);
  const [resultHeight, setResultHeight] = useState(0);
  const [isAsking, setAsking] = useState(false);
  const capture = useRef<AnswerInputHandle>(null);
  const isSubmitted = !!verdict;
  const press = isSubmitted ? props.onNext : props.confirm.press;
  return (
    <View style={styles.page}>
      <HeaderPlan
        title={props.title ?? visit.title}
        headerLeft={props.headerLeft}
        headerRight={`${index + 1}/${shown.length}`}
        cupNumber={cups}
        reason={visit.action}
      />
      <View style={styles.fill}>
        {ways.capture && (
          <AnswerInput
            ref={capture}
            autoFocus
            persistFocus
            showSoftInputOnFocus={false}
            value={props.typed}
            clickHandler={props.onKey}
            onSubmit={typing.takesReturn ? press : undefined}
            onTab={props.onTab}
            onShortcut={props.onShortcut}
            style={isSubmitted ? styles.point : styles.underQuestion}
          />
        )}
        <ScrollView
          {...sight.scroller}
          keyboardShouldPersistTaps="handled"
          // A pen writes through to the field beneath.
          style={[
            styles.fill,
            ways.capture && touches['box-none'],
            isSubmitted && { marginBottom: resultHeight },
          ]}
          contentContainerStyle={styles.question}
        >
          {children}
        </ScrollView>
      </View>
      <View
        onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}
        style={{ marginBottom: reserve }}
      >
        <TypedBar
          {...props}
          ways={isSubmitted && height < LOW ? { ...ways, drawn: false } : ways}
          isLifted={reserve > 0}
          isSubmitted={isSubmitted}
          onDelete={() => capture.current?.backspaceAtCaret()}
        />
      </View>
      <Continue
        show={isSubmitted}
        type="complete"
        state={verdict}
        visit={visit}
        choices={references}
        size={height - barHeight - reserve < ROOM ? 'mini' : undefined}
        bottomOffset={barHeight + reserve}
        onLayout={({ nativeEvent }) => setResultHeight(nativeEvent.layout.height)}
        clickAi={() => setAsking(true)}
        clickNext={props.onNext}
      />
      {isAsking && (
        <AiTeacher {...teacher} success={verdict === 'success'} onClose={() => setAsking(false)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Ground.page },
  fill: { flex: 1 },
  question: { ...column, gap: s(20), padding: s(20) },
  // As good as invisible; a wholly transparent view would take no touches on an iPad.
  underQuestion: { ...StyleSheet.absoluteFill, opacity: 0.02, fontSize: 1 },
  point: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
