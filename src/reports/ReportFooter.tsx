import type { ReportProps } from '@/practice/activity/props';
import { NextLessonButton } from '@/practice/frame/NextLessonButton';
import { Footer, FooterButton } from '@/ui/page';
import type { Restudy } from './useRestudy';

type ReportFooterProps = Pick<ReportProps, 'myPractice' | 'onClose'> & Restudy;

/** The buttons of every lesson's report: once more, or on to the next lesson. */
export const ReportFooter = ({ isResetting, restudy, ...report }: ReportFooterProps) => (
  <Footer hairline>
    <FooterButton type="secondary" disabled={isResetting} onPress={restudy}>
      {isResetting ? '重置中…' : '重新练习'}
    </FooterButton>
    <NextLessonButton {...report} disabled={isResetting} />
  </Footer>
);
