import { useEffect, useState } from 'react';
import { keyValueStore } from '@/platform/keyValueStore';

const KEY = 'qz-listen-show-zh';

/** Whether the listening pages show the Chinese captions, and how to change it for good. */
export function useShowZhSubtitle() {
  const [isShown, setShown] = useState<boolean>();
  useEffect(() => {
    // Without a store they stay off; a change that came first is newer.
    keyValueStore.get(KEY).then(
      (stored) => setShown((chosen) => chosen ?? stored === '1'),
      () => {},
    );
  }, []);

  function change(wanted: boolean) {
    setShown(wanted);
    keyValueStore.set(KEY, wanted ? '1' : '0').catch(() => {});
  }
  return [isShown ?? false, change] as const;
}
