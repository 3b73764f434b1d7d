import type { ReportProps } from '@/practice/activity/props';
import { NextLessonButton } from '@/practice/frame/NextLessonButton';
import { Footer, FooterButton } from '@/ui/page';
import { useRestudy } from './useRestudy';

/** The buttons of every lesson's report: once more, or on to the next lesson. */
export function ReportFooter({ myPractice, onClose }: Pick<ReportProps, 'myPractice' | 'onClose'>) {
  const { isResetting, restudy } = useRestudy(myPractice, onClose);
  return (
    <Footer hairline>
      <FooterButton type="secondary" disabled={isResetting} onPress={restudy}>
        {isResetting ? '重置中…' : '重新练习'}
      </FooterButton>
      <NextLessonButton myPractice={myPractice} onClose={onClose} disabled={isResetting} />
    </Footer>
  );
}
