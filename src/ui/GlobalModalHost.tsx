import { Fragment } from 'react';
import { useStore } from '@/base/Store';
import { modal } from './modal';
import { UnionModal } from './UnionModal';

/** Draws the modals that the `modal` service opens. Mounted once, after the navigation container. */
export function GlobalModalHost() {
  const { instanceId, visible, options } = useStore(modal);
  const { render, children, ...props } = options;
  return (
    <UnionModal {...props} visible={visible} onClose={() => modal.close()} onHidden={modal.hidden}>
      {render ? (
        <Fragment key={instanceId}>{render({ close: () => modal.close(instanceId), instanceId })}</Fragment>
      ) : (
        children
      )}
    </UnionModal>
  );
}
