import type { ReactNode } from 'react';
import type { UnionModalProps } from './UnionModal';

/** What the body of a modal gets to close itself. */
export interface ModalHandle {
  /** Closes this very modal, never a newer one. */
  close(): void;
  instanceId: number;
}

export interface ModalOptions
  extends Omit<UnionModalProps, 'visible' | 'headerHairline' | 'containerStyle' | 'onDismiss'> {
  /** The body; goes before `children`. */
  render?(handle: ModalHandle): ReactNode;
}

export interface ModalState {
  instanceId: number;
  visible: boolean;
  options: ModalOptions;
}

const EMPTY: ModalState = { instanceId: 0, visible: false, options: {} };

/** Shows one `UnionModal` at a time to code that is no component. */
export class ModalService {
  private counter = 0;
  private state = EMPTY;
  private listeners = new Set<() => void>();

  current = () => this.state;

  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  /** Takes the place of the modal on screen, which hears nothing of it. Lost while nobody draws modals. */
  open = (options: ModalOptions) => {
    if (this.listeners.size === 0) return;
    this.counter += 1;
    this.change({ instanceId: this.counter, visible: true, options });
  };

  /** Without an id it closes whatever modal is shown. */
  close = (instanceId?: number) => {
    const { visible, options, instanceId: current } = this.state;
    if (!visible || (instanceId && instanceId !== current)) return;
    options.onClose?.();
    // The options stay for the closing transition.
    if (this.state.instanceId === current) this.change({ ...this.state, visible: false });
  };

  /** True for the id that was handed out last, on screen or not. */
  isActive = (instanceId: number) => instanceId === this.counter;

  /** The closing transition has ended. */
  hidden = () => {
    const { options, visible } = this.state;
    if (visible || this.state === EMPTY) return;
    this.change(EMPTY);
    options.onHidden?.();
  };

  private change(state: ModalState) {
    this.state = state;
    for (const listener of [...this.listeners]) listener();
  }
}

export const modal = new ModalService();
