import { shareModal } from '@/net/share';
import type { Practice } from '@/practice/Practice';
import { saveSharedPracticeData } from '@/practice/sharedPractice';
import { FooterButton } from '@/ui/page';

interface SharedWork {
  title: string;
  /** On the card that others get; without one the app's own. */
  imageUrl?: string;
}

/** Lets others open what the pupil has made. The work of another pupil was shared already, and stays theirs. */
export function shareWork({ curPractice, usId, shownStudent }: Practice, work: SharedWork) {
  if (!curPractice || !usId) return;
  if (shownStudent === usId) saveSharedPracticeData(curPractice, { usId }).catch(() => {});
  void shareModal.open({ ...work, path: `/practice?userId=${shownStudent}` });
}

/** With the title of the text that was read, if it has one. */
export const titleOfWork = (title = '') => `我向你分享我的作品${title && `:${title}`}`;

interface ShareButtonProps extends SharedWork {
  practice: Practice;
  label: string;
}

export const ShareButton = ({ practice, label, ...work }: ShareButtonProps) => (
  <FooterButton type="secondary" onPress={() => shareWork(practice, work)}>
    {label}
  </FooterButton>
);
