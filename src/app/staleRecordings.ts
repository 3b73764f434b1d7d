import { files } from '@/platform/files';
import type { Files } from '@/platform/files.types';

const RECORDING = /^((recording|asr_recording|asr_one_sentence)_.*\.wav|audio\.wav)$/i;

/** Removes the recordings that lie in the documents folder now, if nobody needs them once `isOver` has resolved. */
export async function cleanupStaleRecordings(
  store: Pick<Files, 'documents' | 'list' | 'remove'> = files,
  isOver = async () => true,
) {
  try {
    const stale = (await store.list(store.documents)).filter(
      ({ isFile, name }) => isFile && RECORDING.test(name),
    );
    if (stale.length > 0 && (await isOver()))
      await Promise.allSettled(stale.map(({ path }) => store.remove(path)));
  } catch {
    // What could not be deleted is tried again at the next start.
  }
}
