import { useState } from 'react';
import type { AiExplainProps } from '../frame/AiExplain';
import { AiTeacher } from '../frame/AiTeacher';
import { Continue } from '../frame/Continue';
import { type ContinueVProps, gradingState } from '../frame/ContinueV';
import { QuestionDom } from '../frame/QuestionDom';
import type { GradedAnswer } from './useGradedAnswer';

/** What the pupil was asked, for the AI teacher. */
interface AskedTask extends Pick<AiExplainProps, 'ctitle' | 'question' | 'reference' | 'explain'> {
  /** As the pupil has seen it, when the teacher is told more. */
  shown?: string;
}

export interface AnswerResultProps
  extends Pick<ContinueVProps, 'visit' | 'size' | 'hideScore'>,
    Pick<AiExplainProps, 'panelHeightRatio'> {
  answer: GradedAnswer;
  task: AskedTask;
  /** What the teacher's remark is called. */
  remark?: '老师点评' | '老师解析';
}

/** The grade of a spoken answer, and the AI teacher who explains it. */
export function AnswerResult({ answer, task, remark = '老师点评', ...props }: AnswerResultProps) {
  const [isAsking, setAsking] = useState(false);
  const { grade, heard, error, phase, recording, again } = answer;
  const state = gradingState({
    // Without a recording there is nothing to grade again.
    failed: !!error && !!recording,
    grading: phase === 'waiting' || phase === 'grading',
    score: grade?.score,
  });
  const { shown = task.question, ...asked } = task;
  const { reference } = asked;
  const { visit, size, hideScore, panelHeightRatio } = props;
  return (
    <>
      <Continue
        show={!!state}
        type="voice"
        state={state}
        score={grade?.score}
        reference={reference}
        improved={grade?.improved}
        clickAi={() => setAsking(true)}
        clickRefresh={again}
        {...{ visit, size, hideScore }}
      />
      {isAsking && (
        <AiTeacher
          {...asked}
          success={(grade?.score ?? 0) >= 90}
          answer={heard ?? ''}
          panelHeightRatio={panelHeightRatio}
          onClose={() => setAsking(false)}
          questionDom={
            <QuestionDom
              asked={{ 题目: shown, 回答: heard }}
              known={{ 参考答案: reference, 老师改进: grade?.improved, [remark]: grade?.comment }}
            />
          }
        />
      )}
    </>
  );
}
