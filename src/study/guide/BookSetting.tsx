import { useRef, useState } from 'react';
import { View } from 'react-native';
import { useStorePart } from '@/base/Store';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { useBusy } from '@/ui/useBusy';
import { BookChoice, BookGroups, bookCatalogue, bookOf, missingIn, seriesOf } from '../books';
import { InputItem } from './InputItem';
import type { SuggestedPlan } from './suggestions';

interface BookSettingProps {
  studyPlanData: SuggestedPlan;
  changeStudyPlanData(changes: Partial<SuggestedPlan>): void;
}

/** The book of a plan that the new pupil's guide suggests, with its sheet. `BookSeting`, with one t, edits existing plans. */
export function BookSetting({ studyPlanData: plan, changeStudyPlanData }: BookSettingProps) {
  const kind = plan.type === '课本' ? '课本' : '词典';
  const [choice] = useState(() => new BookChoice(bookCatalogue, kind));
  const isLoading = useStorePart(choice, ({ loading }) => loading);
  const [open, setOpen] = useState(false);
  const closed = useRef(true);
  const { busy, run } = useBusy();

  function setVisible(visible: boolean) {
    closed.current = !visible;
    setOpen(visible);
  }
  function onTargetClick() {
    setVisible(true);
    void choice.open(plan);
  }
  async function onSave() {
    const chosen = choice.current();
    const book = bookOf(chosen);
    if (!book) {
      toast.say(missingIn(chosen) ?? '未获取到教材信息');
      return;
    }
    const units = await bookCatalogue.units(book.tbId).catch(() => null);
    if (closed.current) return;
    if (!units) {
      toast.say('未获取到教材信息');
      return;
    }
    const { phrase, tmId = plan.tmId } = chosen;
    const series = seriesOf(chosen).find((one) => one.tmId === tmId);
    changeStudyPlanData({
      phrase,
      tmId,
      tmName: tmId === plan.tmId ? plan.tmName : series?.isbn,
      tbId: book.tbId,
      tbTitle: book.title,
      tbuId: units.units?.[0]?.tbuId,
      wordCount: book.wordCount,
    });
    setVisible(false);
  }

  return (
    <View>
      <InputItem
        label={kind === '课本' ? '书' : '词'}
        value={[plan.tmName, plan.tbTitle].filter(Boolean).join('·')}
        onPress={onTargetClick}
      />
      <UnionModal
        visible={open}
        title={`选择${kind}`}
        showClose
        onClose={() => setVisible(false)}
        showCancel={false}
        footerHairline
        confirmDisabled={busy || isLoading}
        onConfirm={() => void run(onSave)}
        confirmButtonStyle={styles.confirm}
        childrenStyle={styles.groups}
      >
        <BookGroups choice={choice} />
      </UnionModal>
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { paddingHorizontal: s(20) },
  confirm: { flex: 1, maxWidth: s(360) },
});
