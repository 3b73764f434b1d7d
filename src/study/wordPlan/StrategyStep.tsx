import { useState } from 'react';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { system } from '@/platform/system';
import { InputSelect } from '@/ui/InputSelect';
import { Pending } from '@/ui/Pending';
import { FooterButton, SetupPage } from '@/ui/page';
import { StyleSheet, s } from '@/ui/theme';
import { bookCatalogue } from '../books';
import { planRequests } from '../plans';
import { RadioCard } from './RadioCard';
import { goBackWithUpdate, openStep, type StepProps } from './steps';
import { DEFAULT_STRATEGY, offerStrategies, questionBefore } from './strategies';

/** Asks how the pupil wants to learn the book. */
export function StrategyStep({ adding, plan: opened }: StepProps) {
  const { answer, failed, retry } = useLoaded(() => offerStrategies(opened, bookCatalogue));
  const { answer: plans = [] } = useLoaded(planRequests.wordPlans);
  const [strategyId, setStrategyId] = useState(
    opened.strategyId !== undefined && opened.strategyId >= 0 ? opened.strategyId : DEFAULT_STRATEGY,
  );
  const plan = { ...(answer?.plan ?? opened), strategyId };

  function confirm() {
    const question = questionBefore(plan, opened, plans);
    if (!question) goBackWithUpdate(plan);
    else {
      system.alert(question.title, question.message, [
        { text: '取消', style: 'cancel', onPress: () => router.back() },
        { text: '确认', onPress: () => goBackWithUpdate(plan) },
      ]);
    }
  }
  return (
    <SetupPage
      title="学习策略"
      footer={
        <FooterButton onPress={adding ? () => openStep(3, 'add', plan) : confirm}>
          {adding ? '下一步' : '确认'}
        </FooterButton>
      }
    >
      <InputSelect label="单词书" value={plan.tbTitle} placeholder="选择单词书" disabled />
      {!answer && <Pending failed={failed} onRetry={retry} />}
      <RadioCard
        data={(answer?.strategies ?? []).map(({ id, name, memo }) => ({
          value: id,
          label: name,
          suffix: memo?.replaceAll(' ', ''),
        }))}
        value={strategyId}
        onChange={setStrategyId}
        style={styles.cards}
        columnStyle={{ rowNum: 2 }}
      />
    </SetupPage>
  );
}

const styles = StyleSheet.create({ cards: { marginTop: s(24) } });
