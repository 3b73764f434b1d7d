import { useState } from 'react';
import type { PageProps } from '@/base/routeParams';
import { router } from '@/base/router';
import { system } from '@/platform/system';
import { InputSelect } from '@/ui/InputSelect';
import { OptionGroup } from '@/ui/OptionGroup';
import { FooterButton, SetupPage } from '@/ui/page';
import { RetryNotice } from '@/ui/RetryNotice';
import { setingStyles } from '@/ui/setingStyles';
import { Text } from '@/ui/Text';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { BookSeting } from './BookSeting';
import { readTask } from './editorTask';
import { missingFrom } from './planWrites';
import { usePlanEditor } from './usePlanEditor';

/** The page "/studyPlan": makes a textbook plan, or changes one. */
export function StudyPlanPage({ route }: PageProps) {
  const [task] = useState(() => readTask(route.params));
  const { adding, start } = task;
  const { plan, units, failed, retry, ...editor } = usePlanEditor(task);
  const missing = missingFrom(plan);
  // A new plan begins with its book.
  const [choosing, setChoosing] = useState(adding && !start);
  const { busy, run } = useBusy();

  async function write(job: () => Promise<boolean>) {
    if (await job()) router.switchTab('/study');
    else toast.sayFailed();
  }
  function save() {
    if (missing) toast.say(missing, 2000);
    else void run(() => write(editor.save));
  }
  function archive() {
    system.alert('提示', '归档隐藏当前学习计划', [
      { text: '取消', style: 'cancel' },
      { text: '确认', onPress: () => void run(() => write(editor.archive)) },
    ]);
  }

  return (
    <SetupPage
      title="课文学习"
      footer={
        <>
          {!adding && (
            <FooterButton type="secondary" disabled={busy} onPress={archive}>
              归档隐藏
            </FooterButton>
          )}
          <FooterButton loading={busy} onPress={save} style={adding && missing && styles.unready}>
            {adding ? '添加学习计划' : '保存'}
          </FooterButton>
        </>
      }
    >
      <InputSelect
        label="学习内容"
        value={plan.tbTitle}
        placeholder="选择教材"
        onPress={() => setChoosing(true)}
      />
      <Text style={[setingStyles.groupTitleAfter, styles.note]}>
        听、说、读、写全方位训练，高效提升学习成果
      </Text>
      {failed && <RetryNotice onRetry={retry} />}
      <OptionGroup
        title="目录"
        data={units.map(({ tbuId, title }) => ({ value: tbuId, label: title }))}
        value={plan.tbuId}
        onChange={editor.chooseUnit}
      />
      <BookSeting
        show={choosing}
        setShow={setChoosing}
        studyPlanData={plan}
        changeStudyPlanData={editor.chooseBook}
      />
    </SetupPage>
  );
}

const styles = StyleSheet.create({
  note: { marginVertical: s(8) },
  unready: { opacity: 0.5 },
});
