import { useState } from 'react';
import type { ElementProps } from '../activity/EachElement';
import type { AiExplainProps } from '../frame/AiExplain';
import { AiTeacher } from '../frame/AiTeacher';
import { Continue } from '../frame/Continue';
import { type ContinueVProps, gradingState } from '../frame/ContinueV';
import { QuestionDom } from '../frame/QuestionDom';
import { questionOf, referenceOf } from './question';
import type { useGradedAnswer } from './useGradedAnswer';

interface AnswerResultProps
  extends Pick<ElementProps, 'visit' | 'content' | 'element'>,
    Pick<ContinueVProps, 'size'>,
    Pick<AiExplainProps, 'panelHeightRatio'> {
  answer: ReturnType<typeof useGradedAnswer>;
}

/** The grade of a spoken answer, and the AI teacher who explains it. */
export function AnswerResult({ visit, content, element, answer, size, panelHeightRatio }: AnswerResultProps) {
  const [isAsking, setAsking] = useState(false);
  const { grade, heard = '', error, phase, again } = answer;
  const state = gradingState({
    failed: !!error,
    grading: phase === 'waiting' || phase === 'grading',
    score: grade?.score,
  });
  const question = questionOf(element);
  const reference = referenceOf(element);
  const improved = grade?.improved_version;
  return (
    <>
      <Continue
        show={!!state}
        type="voice"
        state={state}
        score={grade?.score}
        reference={reference}
        improved={improved}
        visit={visit}
        size={size}
        clickAi={() => setAsking(true)}
        clickRefresh={again}
      />
      {isAsking && (
        <AiTeacher
          ctitle={content?.ctitle}
          success={(grade?.score ?? 0) >= 90}
          question={question}
          answer={heard}
          reference={reference}
          explain={grade?.feedback}
          panelHeightRatio={panelHeightRatio}
          onClose={() => setAsking(false)}
          questionDom={
            <QuestionDom
              asked={{ 题目: question, 回答: heard }}
              known={{ 参考答案: reference, 老师改进: improved, 老师点评: grade?.feedback }}
            />
          }
        />
      )}
    </>
  );
}
