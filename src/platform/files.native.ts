import { Directory, File, Paths } from 'expo-file-system';
import { fileAddress } from './fileAddress';
import type { DownloadOptions, FileEntry, Files } from './files.types';

const toPath = (uri: string) => decodeURIComponent(uri.replace(/^file:\/\//, '')).replace(/\/$/, '');

const file = (path: string) => new File(fileAddress(path));
const folder = (path: string) => new Directory(fileAddress(path));

async function download(url: string, path: string, options: DownloadOptions = {}) {
  const { headers, timeout, onProgress, signal } = options;
  const connection = new AbortController();
  const abort = () => connection.abort();
  if (signal?.aborted) abort();
  signal?.addEventListener('abort', abort);

  let silent = false;
  let silence: ReturnType<typeof setTimeout> | undefined;
  function expectBytes() {
    clearTimeout(silence);
    if (!timeout) return;
    silence = setTimeout(() => {
      silent = true;
      abort();
    }, timeout);
  }

  const target = file(path);
  try {
    expectBytes();
    await File.downloadFileAsync(url, target, {
      headers,
      idempotent: true,
      signal: connection.signal,
      onProgress({ bytesWritten, totalBytes }) {
        expectBytes();
        onProgress?.(bytesWritten, Math.max(totalBytes, 0));
      },
    });
  } catch (error) {
    if (target.exists) target.delete();
    throw silent ? new Error(`No answer within ${timeout} ms: ${url}`) : error;
  } finally {
    clearTimeout(silence);
    signal?.removeEventListener('abort', abort);
  }
}

export const files: Files = {
  documents: toPath(Paths.document.uri),
  caches: toPath(Paths.cache.uri),
  // Android lets an app reach its public download folder only through a picker.
  downloads: toPath(Paths.document.uri),
  list: async (path) =>
    folder(path)
      .list()
      .map((entry): FileEntry => {
        const isFile = entry instanceof File;
        return { name: entry.name, path: toPath(entry.uri), isFile, size: isFile ? entry.size : 0 };
      }),
  exists: async (path) => Paths.info(fileAddress(path)).exists,
  async size(path) {
    const { exists, size } = file(path).info();
    if (!exists || size === undefined) throw new Error(`No such file: ${path}`);
    return size;
  },
  makeFolder: async (path) => folder(path).create({ intermediates: true, idempotent: true }),
  readText: (path) => file(path).text(),
  writeText: (path, text) => file(path).write(text),
  readBytes: (path) => file(path).bytes(),
  writeBytes: (path, bytes) => file(path).write(bytes),
  readBase64: (path) => file(path).base64(),
  writeBase64: (path, base64) => file(path).write(base64, { encoding: 'base64' }),
  async remove(path) {
    const { exists, isDirectory } = Paths.info(fileAddress(path));
    if (exists) (isDirectory ? folder(path) : file(path)).delete();
  },
  download,
};
