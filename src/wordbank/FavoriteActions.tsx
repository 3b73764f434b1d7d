import { router } from '@/base/router';
import { studentId } from '@/net/models';
import { Footer, FooterButton } from '@/ui/page';
import { toast } from '@/ui/toast';
import { useBusy } from '@/ui/useBusy';
import { buildFavoriteDictation } from './favoriteDictation';
import { takeFavoriteSnapshot } from './notebooks';

/** What a pupil can do with the favourite words: write them on paper, or have the latest dictated. */
export function FavoriteActions({ total }: { total: number }) {
  const { busy, run } = useBusy();
  const dictate = () =>
    run(async (stillHere) => {
      const usId = studentId() ?? 0;
      try {
        const params = buildFavoriteDictation(await takeFavoriteSnapshot(usId), usId);
        if (stillHere()) router.navigate('/practice', { params });
      } catch (error) {
        if (stillHere()) toast.say((error as Error).message);
      }
    });
  return (
    <Footer hairline>
      <FooterButton
        type="secondary"
        onPress={() => router.navigate('/wordbank/sheet', { source: 'favorite', total })}
      >
        下载默写本
      </FooterButton>
      <FooterButton loading={busy} onPress={() => void dictate()}>
        听写
      </FooterButton>
    </Footer>
  );
}
