import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = { name: string; onClose: () => void };

/** Stands for a dialog or drawer that isn't there yet. */
export function OverlayPlaceholder({ name, onClose }: Props) {
  return <Modal isVisible title={name} onClose={onClose} />;
}
