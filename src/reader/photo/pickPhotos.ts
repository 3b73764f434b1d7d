import { readJson } from '@/base/json';
import { keyValueStore } from '@/platform/keyValueStore';
import { photos } from '@/platform/photos';
import { PhotoError, type Picked } from '@/platform/photos.types';
import { ensureAiConsent } from '@/ui/aiConsent';
import { toast } from '@/ui/toast';
import { PICK_MAX } from './photographs';

/** What photos are made into. */
export type PhotoUse = 'photobook' | 'photoarticle';

/** What a photo is taken for. The phone keeps it while the camera or the album is open. */
interface Purpose {
  use: PhotoUse;
  /** Of what is being changed; absent for something new. */
  id?: number;
  /** Since when. */
  at: number;
}

const OPEN_FOR = 'qz-photo-open-for';

/** Asks for consent, then for photos. Nothing when the pupil turns back. */
export async function pickPhotos(use: PhotoUse, from: 'camera' | 'album', id?: number): Promise<Picked[]> {
  if (!(await ensureAiConsent())) return [];
  const purpose: Purpose = { use, id, at: Date.now() };
  await keyValueStore.set(OPEN_FOR, JSON.stringify(purpose)).catch(() => {});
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
export async function recoverPhotos(use: PhotoUse): Promise<{ pictures: Picked[]; id?: number }> {
  try {
    const purpose = readJson<Purpose>(await keyValueStore.get(OPEN_FOR));
    if (purpose.use !== use) return { pictures: [] };
    await keyValueStore.remove(OPEN_FOR);
    return { pictures: await photos.recover(purpose.at ?? 0), id: purpose.id };
  } catch (error) {
    console.warn('No photo recovered:', error);
    return { pictures: [] };
  }
}

/** On their way from the list page to the editor. */
let onTheirWay: Picked[] = [];

export const handOver = (pictures: Picked[]) => {
  onTheirWay = pictures;
};

export const takeOver = () => onTheirWay.splice(0);
