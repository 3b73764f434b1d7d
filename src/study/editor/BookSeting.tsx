import { useEffect, useEffectEvent, useState } from 'react';
import { useStorePart } from '@/base/Store';
import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { BookChoice, BookGroups, type BookPlace, bookCatalogue, bookOf, missingIn } from '../books';

interface BookSetingProps {
  show: boolean;
  setShow(show: boolean): void;
  /** The plan that gets the book. */
  studyPlanData: BookPlace;
  changeStudyPlanData(book: BookPlace & { tbTitle: string }): unknown;
}

/** The sheet in which an existing plan gets its textbook. `BookSetting`, with two t, belongs to the new pupil's guide. */
export function BookSeting({ show, setShow, studyPlanData, changeStudyPlanData }: BookSetingProps) {
  const [choice] = useState(() => new BookChoice(bookCatalogue, '课本'));
  const isLoading = useStorePart(choice, ({ loading }) => loading);
  const start = useEffectEvent(() => void choice.open(studyPlanData, '推荐'));
  useEffect(() => {
    if (show) start();
  }, [show]);
  function confirm() {
    const chosen = choice.current();
    const missing = missingIn(chosen);
    if (missing) {
      toast.say(missing, 2000);
      return;
    }
    const { phrase, tmId, tbId } = chosen;
    void changeStudyPlanData({ phrase, tmId, tbId, tbTitle: bookOf(chosen)?.title ?? '' });
    setShow(false);
  }
  return (
    <UnionModal
      fullscreen
      visible={show}
      title="学习内容"
      showClose
      onClose={() => setShow(false)}
      showCancel={false}
      confirmDisabled={isLoading}
      onConfirm={confirm}
      footerHairline
      confirmButtonStyle={styles.confirm}
      childrenStyle={styles.groups}
    >
      <BookGroups choice={choice} />
    </UnionModal>
  );
}

const styles = StyleSheet.create({
  groups: { paddingHorizontal: s(20) },
  confirm: { flex: 1, maxWidth: s(360) },
});
