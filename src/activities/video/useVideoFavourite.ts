import type { VideoBookEntry } from '@/base/records';
import { useLoaded } from '@/base/useLoaded';
import type { ActivityVisit } from '@/practice/activity/ActivityVisit';
import { useBusy } from '@/ui/useBusy';

/** The star of a film, by the name that the video book keeps it under. Without a name there is nothing to keep. */
export function useVideoFavourite(visit: ActivityVisit, name: string, entry: () => VideoBookEntry) {
  const { client, toast, studentId } = visit.services;
  const { run } = useBusy();
  const key = () => ({ usId: studentId(), type: 'video', name });
  const { answer: isFavourite = false, change } = useLoaded(async () => {
    const reply = name ? await client.getRaw('/api/useritem/one', key()) : undefined;
    return reply?.code === 200 ? !!reply.data : null;
  }, name);

  const toggle = () =>
    run(async () => {
      const reply = isFavourite
        ? await client.postRaw('/api/useritem/cancel', key())
        : await client.postRaw('/api/useritem/add', { ...key(), content: JSON.stringify(entry()) });
      if (reply?.code !== 200) return;
      change(!isFavourite);
      toast.say(isFavourite ? '取消收藏成功' : '收藏成功', 2000);
    });

  return { isFavourite, toggle };
}
