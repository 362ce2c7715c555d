import { useEffect, useEffectEvent, useRef, type SyntheticEvent } from 'react';
import { createPortal } from 'react-dom';

import { openDialog } from '#/ui-kit/components/modals/dialogFocus.web';
import type { ModalLayerProps } from '#/ui-kit/components/modals/ModalLayer';

const fill = { position: 'fixed', inset: 0, display: 'flex', outline: 'none' } as const;

function keepInside(event: SyntheticEvent) {
  // React hands events on to the components around the modal, which are not around it on the page.
  event.stopPropagation();
}

/** A see-through layer over the whole app, there for as long as it is drawn. */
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
    </div>,
    // The page keeps its body, and with it all that is fixed to the window, as wide as a phone.
    document.body,
  );
}
