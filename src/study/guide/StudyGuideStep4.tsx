import { View } from 'react-native';
import { Pending } from '@/ui/Pending';
import { FooterButton, SetupPage } from '@/ui/page';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { SuggestionCard } from './SuggestionCard';
import { useSuggestedPlans } from './useSuggestedPlans';

/** The plans that fit a new pupil. */
export function StudyGuideStep4() {
  const { isLoaded, failed, retry, text, plans, selected, update, adding, add } = useSuggestedPlans();
  return (
    <SetupPage
      title="学习向导"
      footer={
        <>
          <Text style={styles.count}>
            已选择 <Text style={styles.selected}>{selected}</Text>/{plans.length}
          </Text>
          <FooterButton disabled={!selected} loading={adding} onPress={() => void add()} style={styles.add}>
            添加学习计划
          </FooterButton>
        </>
      }
    >
      {!isLoaded && <Pending failed={failed} onRetry={retry} />}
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
            onSelect={() => update(i, { select: !plan.select })}
            onUpdate={(changes) => update(i, changes)}
          />
        ))}
      </View>
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: s(20) },
  plans: { gap: s(12), marginTop: s(12) },
  count: { ...Type.body, color: Ink.soft },
  selected: { fontWeight: '600', color: Ink.tint },
  add: { marginLeft: 'auto' },
});
