import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useLatest } from '#/core/hooks/useLatest';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { usePrompt } from '#/ordering/itemValidator/usePrompt';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import type { ModeChange } from '#/screens/loyalty/rewardDetail/ChangeOrderChannelModal';

/** Asks whether to start anew in the other order mode; calls `redeem` once that is collection. */
export function useModeQuestion(redeem: () => void) {
  const keepsBothMenus = useKeepsBothMenus();
  // eslint-disable-next-line no-restricted-properties -- The alert waits until the question has gone.
  const { isConnected, showNoConnectionAlert } = useNetworkConnectionContext();
  const { trackEvent } = useEventTracker();
  const { menuScreen, deliveryAddress } = useTabOrderNavigate();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();
  const { showFailureAlert } = useRestaurantNotices();
  const resetToTakeAway = useResetToTakeAway();
  const { isVisible, show, hide, onModalHide } = usePrompt();
  const getRedeem = useLatest(redeem);
  const [modalType, setModalType] = useState<ModeChange>('changeToCollect');
  const [isProcessing, setProcessing] = useState(false);

  async function changeToCollection() {
    // Unless both menus are kept, the collection menu can't be loaded without a connection.
    if (!isConnected && !keepsBothMenus) return hide(() => void showNoConnectionAlert());
    trackEvent(events.start_collect_order);
    setProcessing(true);
    const isReady = await resetToTakeAway(false, false);
    // Only the `redeem` of the next drawing knows the new basket and menu.
    hide(isReady ? () => getRedeem()() : showFailureAlert);
  }

  function changeToDelivery() {
    trackEvent(events.start_delivery_order);
    hide(() => {
      resetDeliverySearch();
      deliveryAddress();
    });
  }

  return {
    ask(change: ModeChange) {
      setModalType(change);
      setProcessing(false);
      show();
    },
    /** For `ChangeOrderChannelModal`. */
    modeQuestion: {
      isVisible,
      modalType,
      isProcessing,
      onLinkOpen: hide,
      onModalHide,
      onContinue() {
        const isDelivery = modalType === 'changeToCollect';
        trackEvent(
          isDelivery ? events.continue_with_delivery_order : events.continue_with_collect_order,
        );
        hide(menuScreen);
      },
      onChange: modalType === 'changeToCollect' ? changeToCollection : changeToDelivery,
    },
  };
}
