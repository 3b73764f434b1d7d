import { files } from './files';

const TYPES: Record<string, string> = {
  wav: 'audio/wav',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  aac: 'audio/aac',
};

/** The path of a file in the app's own folders; undefined for an address that the browser itself can open. */
export function ownFile(address: string) {
  const path = address.replace(/^file:\/\//, '');
  const isOwn = [files.documents, files.caches].some((folder) => path.startsWith(`${folder}/`));
  return isOwn ? path : undefined;
}

/** An address that an audio element can play, until it is revoked. */
export async function openSoundFile(path: string): Promise<string> {
  const bytes = (await files.readBytes(path)) as Uint8Array<ArrayBuffer>;
  return URL.createObjectURL(new Blob([bytes], { type: TYPES[path.slice(path.lastIndexOf('.') + 1)] }));
}
