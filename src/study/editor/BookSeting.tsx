import { StyleSheet, s } from '@/ui/theme';
import { toast } from '@/ui/toast';
import { UnionModal } from '@/ui/UnionModal';
import { type BookChoice, BookGroups, type BookPlace, bookOf, missingIn } from '../books';

interface BookSetingProps {
  choice: BookChoice;
  show: boolean;
  onClose(): void;
  onBook(book: BookPlace & { tbTitle: string }): void;
}

/** The sheet in which a plan gets its textbook. */
export function BookSeting({ choice, show, onClose, onBook }: BookSetingProps) {
  function confirm() {
    const chosen = choice.current();
    const missing = missingIn(chosen);
    if (missing) {
      toast.show({ text: missing, duration: 2000, showIndicator: false });
      return;
    }
    const { phrase, tmId, tbId } = chosen;
    onBook({ phrase, tmId, tbId, tbTitle: bookOf(chosen)?.title ?? '' });
    onClose();
  }
  return (
    <UnionModal
      fullscreen
      visible={show}
      title="学习内容"
      showClose
      onClose={onClose}
      showCancel={false}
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
