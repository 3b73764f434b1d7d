import type { ReportProps } from '@/practice/activity/props';
import { Footer, FooterButton } from '@/ui/page';
import { useRestudy } from './useRestudy';

/** The two ways on from every lesson's report: once more, or further. */
export function ReportFooter({ myPractice, onClose }: Pick<ReportProps, 'myPractice' | 'onClose'>) {
  const { isResetting, restudy } = useRestudy(myPractice, onClose);
  const { curLessonIndex, curPractice } = myPractice;
  const hasNext = curLessonIndex + 1 < (curPractice?.practice.length ?? 0);
  function goOn() {
    onClose();
    myPractice.endLesson();
  }
  return (
    <Footer hairline>
      <FooterButton type="secondary" disabled={isResetting} onPress={restudy}>
        {isResetting ? '重置中…' : '重新练习'}
      </FooterButton>
      <FooterButton disabled={isResetting} onPress={goOn}>
        {hasNext ? '下一个练习' : '完成'}
      </FooterButton>
    </Footer>
  );
}
