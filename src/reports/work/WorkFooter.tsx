import type { ReportProps } from '@/practice/activity/props';
import { NextLessonButton } from '@/practice/frame/NextLessonButton';
import { Footer } from '@/ui/page';
import { ShareButton, titleOfWork } from './ShareButton';

interface WorkFooterProps extends Pick<ReportProps, 'myPractice' | 'onClose'> {
  /** The title of the text that was read. */
  title: string;
}

/** Others may hear the work; the pupil goes on. */
export const WorkFooter = ({ title, ...report }: WorkFooterProps) => (
  <Footer hairline>
    <ShareButton practice={report.myPractice} label="分享作品" title={titleOfWork(title)} />
    <NextLessonButton {...report} />
  </Footer>
);
