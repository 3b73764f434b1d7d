import type { DownloadOptions } from './files.types';

/** Ends a transfer when its caller calls it off, or when it has been silent for too long. */
export async function watchDownload<Result>(
  url: string,
  { timeout, signal }: DownloadOptions,
  transfer: (signal: AbortSignal, heardBytes: () => void) => Promise<Result>,
): Promise<Result> {
  const connection = new AbortController();
  const callOff = () => connection.abort(signal?.reason);
  if (signal?.aborted) callOff();
  signal?.addEventListener('abort', callOff);

  let silence: ReturnType<typeof setTimeout> | undefined;
  let silent: Error | undefined;
  function heardBytes() {
    clearTimeout(silence);
    if (!timeout) return;
    silence = setTimeout(() => {
      silent = new Error(`No answer within ${timeout} ms: ${url}`);
      connection.abort();
    }, timeout);
  }

  try {
    heardBytes();
    return await transfer(connection.signal, heardBytes);
  } catch (error) {
    throw silent ?? error;
  } finally {
    clearTimeout(silence);
    signal?.removeEventListener('abort', callOff);
  }
}
