import { useRef, useState } from 'react';
import { View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { VexaDeliveryActions } from '#/core/analytics/vocabularies';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';

type Props = {
  errorType: 'clearBasket' | 'changeToPickUp' | 'restaurantClosed';
  /** Called once the modal has closed, to take it away. */
  onCloseModal: () => void;
  /** The customer wants another delivery address; else the order becomes a collection. */
  changeRestaurantAddress?: boolean;
  /** Whether the restaurant delivers now, where that matters. */
  restaurantStatus?: boolean;
};

export const testIds = { view: 'vexaDeliveryModal:View' } as const;

/** The modal leaves the screen before the tabs change beneath it. */
const PAUSE = 300;

/** Asks before the customer leaves a delivery order, and takes them on. */
export function VexaDeliveryModal({
  errorType,
  onCloseModal,
  changeRestaurantAddress = false,
  restaurantStatus,
}: Props) {
  const { basketHasItems, emptyBasket } = useBasket();
  const { setOrderType } = useOrderTypeAdapter();
  const { deliveryAddress } = useTabOrderNavigate();
  const resetToTakeAway = useResetToTakeAway();
  const { trackEvent } = useEventTracker();
  const [wantsPickUp, setWantsPickUp] = useState(false);
  // Stays on show while the modal closes, whatever becomes of the basket.
  const [answered, setAnswered] = useState<Props['errorType']>();
  const hasLeft = useRef(false);

  function getQuestion() {
    if (wantsPickUp || (changeRestaurantAddress && basketHasItems)) return 'clearBasket';
    return restaurantStatus === false ? 'restaurantClosed' : errorType;
  }
  const question = answered ?? getQuestion();

  function goOn() {
    if (!changeRestaurantAddress) {
      setTimeout(() => void resetToTakeAway(), PAUSE);
      return;
    }
    // Emptying the basket may have reset the order mode.
    setOrderType(MODE_TYPE.DELIVERY);
    // The address stays until another restaurant is chosen: the customer may come back without one.
    deliveryAddress();
  }

  const reportAnswer = (actionName: string) =>
    trackEvent(events.buttonClick, {
      serviceType: SERVICE_TYPE.DELIVERY,
      origin: SERVICE_TYPE.DELIVERY,
      actionName,
    });

  function confirm() {
    if (question !== 'clearBasket' && basketHasItems) {
      setWantsPickUp(true);
      return;
    }
    // Two quick presses are one.
    if (hasLeft.current) return;
    hasLeft.current = true;

    setAnswered(question);
    if (question === 'clearBasket') {
      // A change to collection empties the basket by itself, once the other menu is loaded.
      if (changeRestaurantAddress) emptyBasket();
      trackEvent(events.clearOrderClick);
      reportAnswer(VexaDeliveryActions.clearOrder);
    }
    goOn();
  }

  function cancel() {
    reportAnswer(VexaDeliveryActions.backToOder);
    trackEvent(events.backOrderClick);
    setAnswered(question);
  }

  return (
    <View testID={testIds.view}>
      <DeliveryChangeModal
        isVisible={answered === undefined}
        errorType={question}
        onSubmit={confirm}
        onCancel={cancel}
        onModalHide={onCloseModal}
      />
    </View>
  );
}
