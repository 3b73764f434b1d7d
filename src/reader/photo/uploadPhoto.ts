import { deferred } from '@/base/deferred';
import { within } from '@/base/within';
import { studentId } from '@/net/models';
import { files } from '@/platform/files';
import type { Photo } from '@/platform/photos.types';
import { uploadFile } from '@/speech/storage';
import { ensureAiConsent } from '@/ui/aiConsent';
import { buildPhotoCloudPath } from './photographs';

/** Milliseconds. */
const PATIENCE = 30_000;

/** Stores a photo that is to be read, and gives its object name. Without consent nothing leaves the phone. */
export async function uploadPhoto({ base64 }: Photo): Promise<string> {
  if (!(await ensureAiConsent())) throw new Error('ai consent denied');
  const usId = studentId();
  if (usId === null) throw new Error('Nobody is signed in');
  const random = Math.random().toString(36).slice(2, 8);
  const key = buildPhotoCloudPath(usId, Date.now(), random);
  const path = `${files.caches}/photo-${random}.jpg`;
  await files.writeBase64(path, base64);
  const { promise, resolve, reject } = deferred();
  let task: Awaited<ReturnType<typeof uploadFile>> | undefined;
  try {
    const callbacks = { onSuccess: () => resolve(), onFail: (failure: object) => reject(failure as Error) };
    task = await uploadFile(key, path, callbacks);
    await within(PATIENCE, promise, 'The photo took too long');
    return key;
  } catch (error) {
    task?.cancel();
    throw error;
  } finally {
    await files.remove(path).catch(() => {});
  }
}
