import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { events } from '@/base/events';
import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import { InputSelect } from '@/ui/InputSelect';
import { OptionGroup } from '@/ui/OptionGroup';
import { Pending } from '@/ui/Pending';
import { FooterButton, SetupPage } from '@/ui/page';
import { Text } from '@/ui/Text';
import { Ink, StyleSheet, s, Type } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { type BookUnits, bookCatalogue } from '../books';
import { planRequests } from '../plans';
import { readPlan, type WordPlan } from './plan';
import { isWhole, savePlan } from './saving';
import { openStep, type StepProps } from './steps';

const openWordTab = () => router.switchTab('/word');

/** The whole plan: what can be changed opens its page above this one. */
export function SummaryStep({ adding, plan: opened }: StepProps) {
  const [held, setPlan] = useState(opened);
  useEffect(() => events.subscribe('updatePlan', (changed) => setPlan(readPlan(changed))), []);
  const { answer, failed, retry } = useLoaded<BookUnits>(
    async () => (held.tbId ? bookCatalogue.units(held.tbId) : {}),
    held.tbId,
  );
  const units = answer?.units ?? [];
  const known = units.some(({ tbuId }) => tbuId === held.tbuId);
  const plan = { ...held, tbuId: known ? held.tbuId : (units[0]?.tbuId ?? held.tbuId) };
  const { busy, run } = useBusy();

  const onAddOrSave = () =>
    run(async (stillHere) => {
      if (!isWhole(plan)) return;
      const saved = await savePlan(adding, plan, opened, planRequests);
      if (!stillHere()) return;
      if (saved) openWordTab();
      else toast.sayFailed();
    });
  const saveButton = (
    <FooterButton disabled={!isWhole(plan)} loading={busy} onPress={() => void onAddOrSave()}>
      {adding ? '创建学习计划' : '保存'}
    </FooterButton>
  );
  return (
    <SetupPage
      title="单词学习"
      footer={
        adding ? (
          saveButton
        ) : (
          <>
            <FooterButton type="secondary" onPress={openWordTab}>
              取消
            </FooterButton>
            {saveButton}
          </>
        )
      }
    >
      <InputSelect label="单词书" value={plan.tbTitle} placeholder="选择单词书" disabled />
      <Counts plan={plan} />
      <InputSelect
        label="学习策略"
        value={answer?.strategies?.find(({ id }) => id === plan.strategyId)?.name}
        placeholder="选择策略"
        onPress={() => openStep(2, 'edit', plan)}
      />
      <InputSelect label="学习计划" value={amountText(plan)} onPress={() => openStep(3, 'edit', plan)} />
      {(failed || !answer) && <Pending failed={failed} onRetry={retry} />}
      <OptionGroup
        title="目录"
        data={units.map(({ tbuId, title }) => ({ value: tbuId, label: title }))}
        value={plan.tbuId}
        onChange={(tbuId) => setPlan({ ...plan, tbuId })}
      />
    </SetupPage>
  );
}

function amountText({ studyNum = 0, remainingDays = -1 }: WordPlan): string {
  return `每天约${studyNum}个单词, 剩余${remainingDays >= 0 ? remainingDays : '--'}天`;
}

function Counts({ plan: { goalTotal, toLearn, toCheck } }: { plan: WordPlan }) {
  const counts = [
    ['目标', goalTotal],
    ['待学习', toLearn],
    ['待拼写', toCheck],
  ] as const;
  return (
    <View style={styles.counts}>
      {counts.map(([label, count]) => (
        <Text key={label} style={styles.count}>
          {label} <Text style={styles.number}>{count ?? '--'}</Text> 词
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  counts: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: s(14) },
  count: { ...Type.label, color: Ink.soft },
  number: { fontWeight: '600', color: Ink.tint },
});
