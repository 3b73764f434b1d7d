import { TCB_BASE } from '@/base/settings';
import { cipher } from '@/platform/cipher';
import { cryptography } from '@/platform/cryptography';
import type { Files } from '@/platform/files.types';
import type { KeyValueStore } from '@/platform/keyValueStore.types';
import { type Heard, keepSounds } from './heard';

const KEY = 'qz-listen-offline-key';
/** Says what is heard of a content. It is written last: without it the content isn't whole. */
const MANIFEST = 'manifest.enc';

/** A sound is named by its path, wherever the file storage lies. */
const fileOf = (url: string) => cryptography.toHex(cryptography.sha1(url.replace(TCB_BASE, '')));

/** The downloaded contents, enciphered, the same for all pupils of the phone. Each has a folder, named by `keyOf`. */
export class OfflineStore {
  private root: string;
  /** The sizes of the files in each folder, by their names. */
  private folders = new Map<string, Map<string, number>>();
  private opening?: Promise<ReturnType<typeof cipher>>;

  constructor(
    private files: Files,
    private keys: Pick<KeyValueStore, 'get' | 'set'>,
    /** Tells of each change. */
    private tell: () => void,
  ) {
    this.root = `${files.documents}/listen-offline`;
  }

  /** Everything but `hear` takes for granted that the store is open. */
  open = () => {
    this.opening ??= this.takeUp().catch((error) => {
      this.opening = undefined;
      throw error;
    });
    return this.opening;
  };

  contents = () => [...this.folders.keys()];
  isBegun = (content: string) => this.folders.has(content);
  isWhole = (content: string) => this.hasFile(content, MANIFEST);

  /** How much of the phone's storage it takes. */
  size = () =>
    [...this.folders.values()].flatMap((sizes) => [...sizes.values()]).reduce((sum, size) => sum + size, 0);

  begin = async (content: string) => {
    if (this.isBegun(content)) return;
    await this.files.makeFolder(`${this.root}/${content}`);
    this.folders.set(content, new Map());
    this.tell();
  };

  /** Takes a content off the phone, however far it has come. */
  remove = async (content: string) => {
    this.folders.delete(content);
    this.tell();
    await this.files.remove(`${this.root}/${content}`);
  };

  /** Whether a content has a sound already. */
  has = (content: string, url: string) => this.hasFile(content, fileOf(url));
  addSound = (content: string, url: string, bytes: Uint8Array) => this.write(content, fileOf(url), bytes);

  /** Makes a content whole. What lies in its folder besides belongs to an earlier text. */
  finish = async (content: string, heard: Heard) => {
    await this.write(content, MANIFEST, cryptography.utf8(JSON.stringify(heard)));
    const needed = new Set([MANIFEST, ...heard.recordings.map(({ track }) => fileOf(track.url))]);
    for (const file of this.folders.get(content)?.keys() ?? [])
      if (!needed.has(file)) await this.removeFile(content, file);
  };

  /** What there is to hear of a content that is on the phone. */
  hear = async (content: string): Promise<Heard | undefined> => {
    await this.open();
    const manifest = this.isWhole(content) && (await this.read(content, MANIFEST));
    if (!manifest) return;
    const heard = JSON.parse(new TextDecoder().decode(manifest)) as Heard;
    return keepSounds(heard, (url) => this.has(content, url));
  };

  /** Whether a sound is on the phone, in whatever content. */
  hasSound = (url: string) => this.contentWith(fileOf(url)) !== undefined;

  /** A sound as a player needs it. */
  readSound = async (url: string) => {
    const content = this.contentWith(fileOf(url));
    return content && this.read(content, fileOf(url));
  };

  private async takeUp() {
    const { files, keys, root } = this;
    let key = (await keys.get(KEY)) ?? '';
    if (!/^[\da-f]{64}$/i.test(key)) {
      // Nobody can read the files any more without the key that they were written with.
      await files.remove(root);
      key = cryptography.toHex(cryptography.randomBytes(32));
      await keys.set(KEY, key);
    }
    await files.makeFolder(root);
    for (const { name, path } of await files.list(root))
      this.folders.set(name, new Map((await files.list(path)).map((file) => [file.name, file.size])));
    return cipher(cryptography.fromHex(key));
  }

  private contentWith = (file: string) => this.contents().find((content) => this.hasFile(content, file));

  private hasFile = (content: string, file: string) => !!this.folders.get(content)?.has(file);

  private async write(content: string, file: string, bytes: Uint8Array) {
    const sealed = (await this.open()).encrypt(bytes);
    await this.files.writeBytes(`${this.root}/${content}/${file}`, sealed);
    this.folders.get(content)?.set(file, sealed.length);
    this.tell();
  }

  /** Nothing for a file that was cut off, or written with another key: it is removed, to be fetched anew. */
  private async read(content: string, file: string) {
    const { decrypt } = await this.open();
    const sealed = await this.files.readBytes(`${this.root}/${content}/${file}`);
    try {
      return decrypt(sealed);
    } catch {
      await this.removeFile(content, file);
    }
  }

  private removeFile(content: string, file: string) {
    this.folders.get(content)?.delete(file);
    this.tell();
    return this.files.remove(`${this.root}/${content}/${file}`);
  }
}
