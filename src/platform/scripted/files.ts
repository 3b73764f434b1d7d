import { type FileShelf, FileTree } from '../fileTree';

/** Files in memory; downloads go through `fetch`, which the test answers. */
export class ScriptedFiles extends FileTree {
  constructor() {
    const contents = new Map<string, Uint8Array<ArrayBuffer> | null>();
    const at = (path: string) =>
      [...contents.keys()].filter((key) => key === path || key.startsWith(`${path}/`));
    const shelf: FileShelf = {
      read: async (path) => contents.get(path),
      write: async (path, content) => {
        contents.set(path, content);
      },
      remove: async (path) => {
        for (const key of at(path)) contents.delete(key);
      },
      sizes: async (path) => new Map(at(path).map((key) => [key, contents.get(key)?.length ?? null])),
    };
    super(shelf);
  }
}

export const files = new ScriptedFiles();
