import { type ComponentType, useState } from 'react';
import { toast } from '@/ui/toast';

/** A dialog whose code arrives when it is first opened. */
export function useDialog<Props extends { visible: boolean; onClose(): void }>(
  load: () => Promise<ComponentType<Props>>,
) {
  const [Dialog, setDialog] = useState<ComponentType<Props>>();
  const [visible, setVisible] = useState(false);

  async function open() {
    try {
      const loaded = await load();
      setDialog(() => loaded);
      setVisible(true);
    } catch (error) {
      console.warn('A dialog could not be loaded', error);
      toast.say('网络异常，请稍后重试');
    }
  }
  return { Dialog, visible, open, onClose: () => setVisible(false) };
}
