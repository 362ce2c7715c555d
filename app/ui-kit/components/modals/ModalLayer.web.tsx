import { useEffect, useEffectEvent, useRef, type SyntheticEvent } from 'react';
import { createPortal } from 'react-dom';

import { openDialog } from '#/ui-kit/components/modals/dialogFocus.web';
import type { ModalLayerProps } from '#/ui-kit/components/modals/ModalLayer';

const fill = { position: 'fixed', inset: 0, display: 'flex', outline: 'none' } as const;

function keepInside(event: SyntheticEvent) {
  // React would pass the event on to the components around the modal.
  event.stopPropagation();
}

/** A transparent layer over the whole app while it is mounted. */
export function ModalLayer({
  isOpen,
  onRequestClose,
  accessibilityLabel,
  children,
}: ModalLayerProps) {
  const dialog = useRef<HTMLDivElement>(null);
  const close = useEffectEvent(() => onRequestClose?.());
  useEffect(() => {
    if (isOpen && dialog.current) return openDialog(dialog.current, () => close());
  }, [isOpen]);

  return createPortal(
    <>
      <div
        ref={dialog}
        role="dialog"
        aria-modal
        aria-label={accessibilityLabel}
        tabIndex={-1}
        onClick={keepInside}
        onKeyDown={keepInside}
        style={fill}
      >
        {children}
      </div>
      {/* A closing dialog is inert, and would let the second of two quick taps through. */}
      {isOpen ? null : <div onClick={keepInside} style={fill} />}
    </>,
    // The page's style sheet keeps the body as wide as a phone, and the modal with it.
    document.body,
  );
}
