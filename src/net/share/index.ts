import { modal } from '@/ui/modal';
import { toast } from '@/ui/toast';
import type { ShareOptions } from './ShareService';

export type { ShareOptions };

/** Shares a page or a picture to WeChat. Its code arrives at the first share. */
export const shareModal = {
  /** Without a scene the pupil chooses one in a sheet. Never fails: what goes wrong is told to the pupil. */
  async open(options: ShareOptions): Promise<void> {
    try {
      const { shareService, openShareSheet } = await import('./openShareSheet');
      if (options.scene === undefined) await openShareSheet(options);
      else await shareService.share(options, options.scene);
    } catch (error) {
      console.warn('share failed', error);
      toast.say('分享失败', 1500);
      options.onUnshared?.();
    }
  },
  /** Closes whatever modal is shown. */
  close: () => modal.close(),
};
