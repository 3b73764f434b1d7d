import { FooterButton } from '@/ui/page';
import type { ReportProps } from '../activity/props';

type NextLessonButtonProps = Pick<ReportProps, 'myPractice' | 'onClose'> & { disabled?: boolean };

/** Leads from a lesson's report to the next lesson or, after the last one, out of the practice. */
export function NextLessonButton({ myPractice, onClose, disabled }: NextLessonButtonProps) {
  const { curLessonIndex, curPractice } = myPractice;
  const hasNext = curLessonIndex + 1 < (curPractice?.practice.length ?? 0);
  function goOn() {
    onClose();
    myPractice.endLesson();
  }
  return (
    <FooterButton disabled={disabled} onPress={goOn}>
      {hasNext ? '下一个练习' : '完成'}
    </FooterButton>
  );
}
