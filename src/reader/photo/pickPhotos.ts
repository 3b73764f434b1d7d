import { keyValueStore } from '@/platform/keyValueStore';
import { photos } from '@/platform/photos';
import { PhotoError, type Picked } from '@/platform/photos.types';
import { ensureAiConsent } from '@/ui/aiConsent';
import { toast } from '@/ui/toast';
import { PICK_MAX } from './photographs';

/** What photos are made into. */
export type PhotoUse = 'photobook' | 'photoarticle';

/** Names what a photo is taken for, while the camera or the album is open. */
const OPEN_FOR = 'qz-photo-open-for';

/** Asks for consent, then for photos. Nothing when the pupil turns back. */
export async function pickPhotos(use: PhotoUse, from: 'camera' | 'album'): Promise<Picked[]> {
  if (!(await ensureAiConsent())) return [];
  await keyValueStore.set(OPEN_FOR, use).catch(() => {});
  try {
    return from === 'camera' ? await photos.take('back') : await photos.choose(PICK_MAX);
  } catch (error) {
    console.warn('No photo:', error);
    toast.say(error instanceof PhotoError ? error.message : '无法获取照片，请重试');
    return [];
  } finally {
    await keyValueStore.remove(OPEN_FOR).catch(() => {});
  }
}

/** Photos for this use that were taken when Android, short of memory, ended the app behind its camera. */
export async function recoverPhotos(use: PhotoUse): Promise<Picked[]> {
  try {
    if ((await keyValueStore.get(OPEN_FOR)) !== use) return [];
    await keyValueStore.remove(OPEN_FOR);
    return await photos.recover();
  } catch (error) {
    console.warn('No photo recovered:', error);
    return [];
  }
}

/** On their way from the list page to the editor. */
let onTheirWay: Picked[] = [];

export const handOver = (pictures: Picked[]) => {
  onTheirWay = pictures;
};

export const takeOver = () => onTheirWay.splice(0);
