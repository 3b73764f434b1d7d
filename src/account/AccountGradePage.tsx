import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { router } from '@/base/router';
import { sysStudentModel } from '@/net/models';
import { Footer, Header } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { ThemedButton } from '@/ui/ThemedButton';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { GradeChoice } from './GradeChoice';
import { gradePrompt } from './GradePrompt';
import { useGradeChoice } from './useGradeChoice';

/** The pupil's grade, on which the suggested books depend. */
export function AccountGradePage() {
  const { grade, choose, saving, save } = useGradeChoice();
  const focused = useIsFocused();
  useEffect(() => {
    const usId = sysStudentModel.id.getValue();
    if (focused && usId) gradePrompt.markGradePrompted(usId);
  }, [focused]);
  function leave() {
    toast.show({ text: '保存成功', duration: 1000, showIndicator: false });
    router.back();
  }
  return (
    <View style={setingStyles.page}>
      <Header title="年级设置" hairline={false} />
      <ScrollView style={setingStyles.scroll} contentContainerStyle={setingStyles.scrollContent}>
        <Text role="heading" style={setingStyles.guideTitle}>
          年级选择
        </Text>
        <Text style={setingStyles.guideDesc}>请选择当前的年级，我们会据此推荐合适的教材</Text>
        <GradeChoice grade={grade} onChange={choose} />
      </ScrollView>
      {grade !== undefined && (
        <Footer hairline>
          <ThemedButton size="large" loading={saving} onPress={() => save(leave)} style={styles.save}>
            保存
          </ThemedButton>
        </Footer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ save: { flex: 1, maxWidth: s(360) } });
