import type { ListedStore } from '@/platform/keyValueStore.types';

/**
 * Removes what the signed-in student has left on this phone, such as drafts and talks. All of it names the student: in
 * its key, "qz-paid-card:42", or in its text. Only the cups that were shown last don't. False when something stays.
 */
export async function forgetStudent(store: ListedStore, usId: number): Promise<boolean> {
  const inKey = new RegExp(`^qz-[a-z-]+[:-]${usId}(-|$)|^cupNumber`);
  const inText = new RegExp(`"usId":${usId}\\b`);
  try {
    const removals = (await store.keys()).map(async (key) => {
      if (inKey.test(key) || inText.test((await store.get(key)) ?? '')) await store.remove(key);
    });
    return (await Promise.allSettled(removals)).every(({ status }) => status === 'fulfilled');
  } catch {
    return false;
  }
}
