import { getFileUrl } from '@/base/files';
import { allAnswered } from '@/practice/activity/ActivityVisit';
import type { ActivityProps } from '@/practice/activity/props';
import { fetchPicture } from '@/ui/Picture';
import { ReadAloud } from '../ReadAloud';
import { PicReadPage } from './PicReadPage';
import { PicReadTipsPage } from './PicReadTipsPage';

/** The "picRead" action: a story in pictures, whose sentences are read after their model. */
export const PicRead = (props: ActivityProps) => (
  <ReadAloud
    {...props}
    page={PicReadPage}
    isDone={allAnswered}
    answersInTenths
    contentFirst
    content={() => loadPictures(props.myPractice)}
    intro={({ elements }, onStart) => (
      <PicReadTipsPage isReady={elements.every(({ pic_url }) => !!pic_url)} onStart={onStart} />
    )}
  />
);

/** The sentences with the addresses of their pictures, which load ahead. The report shows them, too. */
async function loadPictures(practice: ActivityProps['myPractice']) {
  const loaded = await practice.loadContent();
  if (!loaded) return undefined;
  const elements = loaded.elements.map((element) => ({ ...element, pic_url: getFileUrl(element.hb_pic) }));
  for (const address of new Set(elements.map(({ pic_url }) => pic_url))) {
    if (address) fetchPicture(address).catch(() => {});
  }
  return { ...loaded, elements };
}
