import type { ComponentProps } from 'react';
import { Dialog } from '@/ui/Dialog';

interface RestudyDialogProps
  extends Pick<ComponentProps<typeof Dialog>, 'show' | 'setShow' | 'onHidden' | 'onDismiss'> {
  /** What is done already, such as "拼写". */
  what?: string;
  /** Shows the answers. */
  cancel(): void;
  /** Begins anew, without them. */
  confirm(): void;
}

/** Asks what a pupil wants who opens words that all have an answer. */
export const RestudyDialog = ({ what = '', ...dialog }: RestudyDialogProps) => (
  <Dialog
    {...dialog}
    title={`重新${what}`}
    content="熟能生巧，多试几次吧！"
    cancelText="查看记录"
    confirmText={`删除记录, 重新${what}`}
  />
);
