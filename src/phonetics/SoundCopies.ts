import type { Files } from '@/platform/files.types';

const PATIENCE = 8000;

/** The copies of short sounds on the phone: a sound that is there starts with its picture, on later visits too. */
export class SoundCopies {
  private copies = new Map<string, Promise<string>>();

  constructor(private files: Pick<Files, 'caches' | 'exists' | 'makeFolder' | 'download' | 'remove'>) {}

  /** The path of an address's copy; the address itself when it can't be copied now. */
  find = (address: string): Promise<string> => {
    const known = this.copies.get(address);
    if (known || !address.includes('://')) return known ?? Promise.resolve(address);
    const copy = this.copy(address).catch((error) => {
      console.warn('IPA 音频下载到本地失败,回退远程', error);
      this.copies.delete(address);
      return address;
    });
    this.copies.set(address, copy);
    return copy;
  };

  /** Removes a copy that can't be played: a network's sign-in page, for one, comes in place of any file. */
  drop = async (address: string, path: string) => {
    this.copies.delete(address);
    if (path !== address) await this.files.remove(path).catch(() => {});
  };

  private async copy(address: string) {
    const { files } = this;
    const folder = `${files.caches}/ipa_audio`;
    const name = address.replace(/\?.*$/, '').split('/').at(-1) || `ipa_${Date.now()}.mp3`;
    const path = `${folder}/${name}`;
    if (await files.exists(path)) return path;
    await files.makeFolder(folder).catch(() => {});
    const limit = new AbortController();
    const timer = setTimeout(() => limit.abort(), PATIENCE);
    try {
      await files.download(address, path, { signal: limit.signal });
    } finally {
      clearTimeout(timer);
    }
    return path;
  }
}
