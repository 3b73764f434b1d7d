import type { ReactNode } from 'react';
import { Store } from '@/base/Store';
import type { UnionModalProps } from './UnionModal';

/** What the body of a modal gets to close itself. */
interface ModalHandle {
  /** Closes this very modal, never a newer one. */
  close(): void;
  instanceId: number;
}

export interface ModalOptions
  extends Omit<UnionModalProps, 'visible' | 'headerHairline' | 'containerStyle' | 'onDismiss'> {
  /** The body; goes before `children`. */
  render?(handle: ModalHandle): ReactNode;
}

interface ModalState {
  instanceId: number;
  visible: boolean;
  options: ModalOptions;
}

const EMPTY: ModalState = { instanceId: 0, visible: false, options: {} };

/** Shows one `UnionModal` at a time to code that is no component. */
export class ModalService extends Store<ModalState> {
  private counter = 0;

  constructor() {
    super(EMPTY);
  }

  /** Replaces the modal on screen without calling its `onClose`. Does nothing while no host draws modals. */
  open = (options: ModalOptions) => {
    if (!this.hasListeners()) return;
    this.counter += 1;
    this.set({ instanceId: this.counter, visible: true, options });
  };

  /** Without an id it closes whatever modal is shown. */
  close = (instanceId?: number) => {
    const shown = this.current();
    if (!shown.visible || (instanceId && instanceId !== shown.instanceId)) return;
    shown.options.onClose?.();
    // The options stay for the closing transition. `onClose` may have opened the next modal.
    if (this.current() === shown) this.set({ ...shown, visible: false });
  };

  /** True for the id that was handed out last, on screen or not. */
  isActive = (instanceId: number) => instanceId === this.counter;

  /** Called when the closing transition has ended. */
  hidden = () => {
    const { options, visible } = this.current();
    if (visible) return;
    this.set(EMPTY);
    options.onHidden?.();
  };
}

export const modal = new ModalService();
