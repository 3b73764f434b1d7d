import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { router } from '@/base/router';
import { studentId } from '@/net/models';
import { FooterButton, SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { toast } from '@/ui/toast';
import { GradeChoice } from '../GradeChoice';
import { gradePrompt } from '../GradePrompt';
import { useGradeChoice } from '../useGradeChoice';

/** The pupil's grade, on which the suggested books depend. */
export function AccountGradePage() {
  const { grade, choose, saving, save } = useGradeChoice();
  const focused = useIsFocused();
  useEffect(() => {
    const usId = studentId();
    if (focused && usId) gradePrompt.markGradePrompted(usId);
  }, [focused]);
  function leave() {
    toast.say('保存成功', 1000);
    router.back();
  }
  return (
    <SetupPage
      title="年级设置"
      footer={
        grade !== undefined && (
          <FooterButton loading={saving} onPress={() => save(leave)}>
            保存
          </FooterButton>
        )
      }
    >
      <Text role="heading" style={setingStyles.guideTitle}>
        年级选择
      </Text>
      <Text style={setingStyles.guideDesc}>请选择当前的年级，我们会据此推荐合适的教材</Text>
      <GradeChoice grade={grade} onChange={choose} />
    </SetupPage>
  );
}
