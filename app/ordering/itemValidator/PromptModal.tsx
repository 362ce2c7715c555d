import { useEffect, useEffectEvent } from 'react';

import { Modal } from '#/ui-kit/components/modals/Modal';
import type { ModalProps } from '#/ui-kit/components/modals/Modal';
import { ModalBody } from '#/ui-kit/components/modals/ModalBody';

/** A question over the menu. Calls `onModalHide` also when the screen below closes first. */
export function PromptModal({ onModalHide, children, ...modal }: ModalProps) {
  const reportEnd = useEffectEvent(() => onModalHide?.());
  useEffect(() => () => reportEnd(), []);

  return (
    <Modal {...modal} onModalHide={onModalHide}>
      <ModalBody>{children}</ModalBody>
    </Modal>
  );
}
