import { isIos } from '@/base/device';
import { getFileUrl } from '@/base/files';
import { soundPlayer } from '@/platform/soundPlayer';
import type { SoundSource } from '@/platform/soundPlayer.types';

const LOCAL_RECORDING = /^(recording_.+\.(wav|m4a)|audio\.wav)$/i;

/** Where a recording plays from, whatever a screen holds of it: an object key, an address, a path or a bare name. */
export function resolveRecordingSoundSource(
  recording: string,
  { cloudBaseUrl }: { cloudBaseUrl?: string } = {},
): SoundSource {
  const path = recording.startsWith('stu') ? getFileUrl(recording) : recording;
  const elsewhere = (url: string) => ({ url, basePath: '' });
  const inDocuments = (url: string) => ({ url, basePath: soundPlayer.documentsBase });

  if (!path || /^(http|file)|:\/\//.test(path)) return elsewhere(path);
  // The folder's own path changes with every update of the app.
  if (isIos) return inDocuments(path.startsWith('/') ? nameInDocuments(path) : path);
  if (LOCAL_RECORDING.test(path)) return inDocuments(path);
  if (path.startsWith('/')) return elsewhere(path);
  if (!cloudBaseUrl) return elsewhere(getFileUrl(path));
  return elsewhere(`${cloudBaseUrl.replace(/\/?$/, '/')}${path}?t=${Date.now()}`);
}

function nameInDocuments(path: string) {
  const [, name] = /\/Documents\/(.+)$/.exec(path) ?? /([^/]+)$/.exec(path) ?? [];
  return name ?? path;
}
