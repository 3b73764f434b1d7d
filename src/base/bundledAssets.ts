import { Asset } from 'expo-asset';

/** Files of the static storage that the app carries itself, by their storage path. */
const carried: Record<string, number> = {};

export const bundledAssets = {
  uriOf(storagePath: string): string | undefined {
    const picture = Object.hasOwn(carried, storagePath) ? carried[storagePath] : undefined;
    return picture === undefined ? undefined : Asset.fromModule(picture).uri;
  },
};
