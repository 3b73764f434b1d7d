import { router } from '@/base/router';
import type { ReportProps } from '@/practice/activity/props';
import { NextLessonButton } from '@/practice/frame/NextLessonButton';
import { Footer, FooterButton } from '@/ui/page';
import { useRestudy } from '../useRestudy';
import { ShareButton, titleOfWork } from '../work/ShareButton';

type RoleFooterProps = Pick<ReportProps, 'myPractice' | 'onClose'>;

/** Others may hear the call; the pupil goes on, calls again, or goes home. */
export function RoleFooter(props: RoleFooterProps) {
  const { curPractice, curLesson } = props.myPractice;
  return (
    <Footer hairline>
      <ShareButton practice={props.myPractice} label="分享报告" title={curLesson?.title || titleOfWork()} />
      {curPractice?.source === 'oralBook' ? (
        <FooterButton onPress={() => router.switchTab('/discover')}>返回首页</FooterButton>
      ) : curPractice?.entry === 'study' ? (
        <NextLessonButton {...props} />
      ) : (
        <RestudyButton {...props} />
      )}
    </Footer>
  );
}

function RestudyButton({ myPractice, onClose }: RoleFooterProps) {
  const { isResetting, restudy } = useRestudy(myPractice, onClose);
  return (
    <FooterButton disabled={isResetting} onPress={restudy}>
      {isResetting ? '重置中…' : '重新练习'}
    </FooterButton>
  );
}
