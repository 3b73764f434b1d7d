import { files } from '@/platform/files';
import type { Files } from '@/platform/files.types';

const RECORDING = /^((recording|asr_recording|asr_one_sentence)_.*\.wav|audio\.wav)$/i;

/** Recordings that a stopped app left in the documents folder. */
export async function cleanupStaleRecordings(store: Pick<Files, 'documents' | 'list' | 'remove'> = files) {
  try {
    const stale = (await store.list(store.documents)).filter(
      ({ isFile, name }) => isFile && RECORDING.test(name),
    );
    await Promise.allSettled(stale.map(({ path }) => store.remove(path)));
  } catch {
    // What could not be deleted is tried again at the next start.
  }
}
