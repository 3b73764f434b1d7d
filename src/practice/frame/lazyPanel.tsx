import { type ComponentType, createElement, useEffect, useEffectEvent, useState } from 'react';
import { toast } from '@/ui/toast';

/** A panel over a page, whose code comes when it is first opened. Without a network it closes and says so. */
export function lazyPanel<Props extends { onClose(): void }>(load: () => Promise<ComponentType<Props>>) {
  // biome-ignore lint/correctness/noComponentHookFactories: each panel is made once, when the app loads
  return function LazyPanel(props: Props) {
    const [loaded, setLoaded] = useState<{ Panel: ComponentType<Props> }>();
    const giveUp = useEffectEvent(() => {
      toast.sayFailed();
      props.onClose();
    });
    useEffect(() => {
      let isOpen = true;
      load().then(
        (Panel) => isOpen && setLoaded({ Panel }),
        (error) => {
          console.warn('A panel could not be loaded:', error);
          if (isOpen) giveUp();
        },
      );
      return () => {
        isOpen = false;
      };
    }, []);
    return loaded && createElement(loaded.Panel, props);
  };
}
