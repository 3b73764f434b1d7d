import { router } from '@/base/router';
import { useLoaded } from '@/base/useLoaded';
import type { IconName } from '@/ui/IconFont';
import { Footer } from '@/ui/page';
import { useBusy } from '@/ui/useBusy';
import { NotebookPage } from '@/wordbank/NotebookPage';
import { PracticeRow } from '@/wordbank/PracticeRow';
import { PhotoButtons } from './PhotoButtons';
import { formatNotebookDate } from './photographs';
import { handOver, type PhotoUse, pickPhotos } from './pickPhotos';
import type { PhotoSummary } from './requests';
import { useUnfinished } from './useDraft';

interface PhotoListPageProps<Entry> {
  use: PhotoUse;
  title: string;
  /** What to do as long as there is nothing. */
  empty: string;
  icon: IconName;
  load(): Promise<Entry[] | null>;
  /** Stands under an entry's title, in front of its day. */
  factOf(entry: Entry): string;
  /** Milliseconds until the next look at what is still being made; 0 when nothing is. */
  pauseAfter?(entries: Entry[]): number;
}

/** What the pupil has made of photographs, and the way to make more. */
export function PhotoListPage<Entry extends PhotoSummary>({
  use,
  load,
  icon,
  factOf,
  pauseAfter,
  ...page
}: PhotoListPageProps<Entry>) {
  const list = useLoaded(load, undefined, pauseAfter);
  const { busy, run } = useBusy();
  useUnfinished(use, load);
  const make = (from: 'camera' | 'album') =>
    run(async (stillHere) => {
      const pictures = await pickPhotos(use, from);
      if (!pictures.length || !stillHere()) return;
      handOver(pictures);
      router.navigate(`/${use}/edit`);
    });
  return (
    <NotebookPage
      {...page}
      list={list}
      keyOf={({ id }) => String(id)}
      row={(entry) => (
        <PracticeRow
          icon={icon}
          title={entry.title}
          facts={[factOf(entry), formatNotebookDate(entry.createdAt)]}
          onPress={() => router.navigate(`/${use}/detail`, { id: entry.id })}
        />
      )}
      adding={
        <Footer>
          <PhotoButtons disabled={busy} onPick={make} />
        </Footer>
      }
    />
  );
}
