import { useNavigation } from '@react-navigation/native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { ScreenNames } from '#/core/ScreenNames';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useWhenOnline } from '#/notices/useWhenOnline';

/** What the button to the basket shows, and where it leads. */
export function useViewBasketButton() {
  const { getItemCount, getSubTotal, discountType, serviceType } = useBasket();
  const whenOnline = useWhenOnline();
  const { serviceSelectScreen } = useTabOrderNavigate();
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const displayPrice = useDisplayPrice();

  function onBasketPress() {
    trackEvent(events.viewBasket, { discount_type: discountType });
    whenOnline(() => {
      if (serviceType) navigate(ScreenNames.basket);
      else serviceSelectScreen({ basket: true, includeDelivery: true, fromMenu: true });
    });
  }

  return { onBasketPress, basketTotal: displayPrice(getSubTotal()), itemsInBasket: getItemCount() };
}
