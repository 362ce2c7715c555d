import { useRef, useState } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import type { MenuProduct } from '#/menu/menuTypes';
import { ModalHeader } from '#/screens/product/customising/ModalHeader';
import { UpsellsDrawerContent } from '#/screens/product/upsells/UpsellsDrawerContent';
import type { UpsellsState } from '#/screens/product/upsells/upsellsReducer';
import { Modal } from '#/ui-kit/components/modals/Modal';

type Props = {
  /** As they were when the drawer was opened. */
  upsells: MenuProduct[];
  /** Gives the upsells of the active menu. */
  findUpsellsAt: (now: number) => MenuProduct[];
  isVisible: boolean;
  onClose: () => void;
  /** Called with the chosen upsells, to go on with the product. */
  onAddUpdateToBasket: (upsells: UpsellsState) => void;
};

/** Offers the upsells of a product on its way into the basket. */
export function UpsellsBottomDrawer({
  upsells,
  findUpsellsAt,
  isVisible,
  onClose,
  onAddUpdateToBasket,
}: Props) {
  const { trackButtonClick } = useEventTracker();
  const chosen = useRef<UpsellsState>(undefined);
  // A second press hits the page's own button under the drawer, and must not reopen it.
  const [isGoingOn, setIsGoingOn] = useState(false);

  // The second of two quick presses on the page's button would close the drawer again.
  const isOpen = useRef(false);
  function closeByHand() {
    if (isOpen.current) close();
  }

  function close() {
    onClose();
    trackButtonClick(actions.upsellsActions.crossClose);
  }

  function confirm(counts: UpsellsState) {
    if (chosen.current) return;
    chosen.current = counts;
    isOpen.current = false;
    setIsGoingOn(true);
    close();
  }

  // Waits until the drawer has gone: the page leaves next, and iOS shows no screen under a modal.
  function goOn() {
    isOpen.current = false;
    const counts = chosen.current;
    chosen.current = undefined;
    if (!counts) return;
    setIsGoingOn(false);
    onClose();
    onAddUpdateToBasket(counts);
  }

  return (
    <Modal
      type="wide"
      isVisible={isVisible && !isGoingOn}
      onBackdropPress={closeByHand}
      onLinkOpen={close}
      onModalShow={() => (isOpen.current = true)}
      onModalHide={goOn}
      accessibilityLabel={localizeString('ProductScreen.upsellsModalTitle')}
    >
      <ModalHeader headerText={localizeString('ProductScreen.upsellsModalTitle')} centerTitle />
      <UpsellsDrawerContent upsells={upsells} findUpsellsAt={findUpsellsAt} onConfirm={confirm} />
    </Modal>
  );
}
