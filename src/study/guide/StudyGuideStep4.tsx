import { useState } from 'react';
import { Text, View } from 'react-native';
import { router } from '@/base/router';
import { useStore } from '@/base/Store';
import { apiClient } from '@/net/apiClient';
import { Pending } from '@/ui/Pending';
import { FooterButton, SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Colors, hexAlpha, ms, StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { planRequests, studentId } from '../plans';
import { useVisits } from '../tab/useVisits';
import { SuggestedPlans } from './SuggestedPlans';
import { SuggestionCard } from './SuggestionCard';

const createSuggestedPlans = () =>
  new SuggestedPlans({
    suggestions: () => apiClient.get('/api/book/getSuggestForUser', { usId: studentId() }),
    add: planRequests.addStudentStudy,
    say: toast.say,
    openTab: router.switchTab,
  });

/** The plans that fit a new pupil. */
export function StudyGuideStep4() {
  const [suggested] = useState(createSuggestedPlans);
  useVisits(suggested);
  const { status, text, plans, adding } = useStore(suggested);
  const selected = plans.filter(({ select }) => select).length;
  return (
    <SetupPage
      title="学习向导"
      footer={
        <>
          <Text style={styles.count}>
            已选择 <Text style={styles.selected}>{selected}</Text>/{plans.length}
          </Text>
          <FooterButton
            disabled={!selected}
            loading={adding}
            onPress={() => void suggested.onAddPlanBtn()}
            style={styles.add}
          >
            添加学习计划
          </FooterButton>
        </>
      }
    >
      {status !== 'ready' && <Pending failed={status === 'failed'} onRetry={suggested.show} />}
      {!!text && <Text style={setingStyles.guideDesc}>{text}</Text>}
      {plans.length > 0 && (
        <Text role="heading" style={[setingStyles.guideTitle, styles.heading]}>
          推荐学习
        </Text>
      )}
      <View style={styles.plans}>
        {plans.map((plan, i) => (
          <SuggestionCard
            key={`${i} ${plan.type}`}
            plan={plan}
            onSelect={() => suggested.onSelectPlan(i)}
            onUpdate={(changes) => suggested.onUpdatePlan(changes, i)}
          />
        ))}
      </View>
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: s(20) },
  plans: { gap: s(12), marginTop: s(12) },
  count: { fontSize: ms(15), lineHeight: ms(22), color: hexAlpha(Colors.light.text, 0.6) },
  selected: { fontWeight: '600', color: Colors.light.tint },
  add: { marginLeft: 'auto' },
});
