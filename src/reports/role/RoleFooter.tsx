import { router } from '@/base/router';
import { shareModal } from '@/net/share';
import type { ReportProps } from '@/practice/activity/props';
import { NextLessonButton } from '@/practice/frame/NextLessonButton';
import { saveSharedPracticeData } from '@/practice/sharedPractice';
import { Footer, FooterButton } from '@/ui/page';
import { useRestudy } from '../useRestudy';

type RoleFooterProps = Pick<ReportProps, 'myPractice' | 'onClose'>;

/** Others may hear the call; the pupil goes on, calls again, or goes home. */
export function RoleFooter(props: RoleFooterProps) {
  const { curPractice, curLesson, usId } = props.myPractice;
  function share() {
    if (!curPractice || !usId) return;
    saveSharedPracticeData(curPractice).catch(() => {});
    void shareModal.open({
      title: curLesson?.title || '我向你分享我的作品',
      path: `/practice?userId=${usId}`,
    });
  }
  return (
    <Footer hairline>
      <FooterButton type="secondary" onPress={share}>
        分享报告
      </FooterButton>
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
