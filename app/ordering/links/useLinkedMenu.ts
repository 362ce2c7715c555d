import { refreshBasket } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { numberRequests } from '#/core/time/numberRequests';
import { fetchMenu } from '#/menu/loading/loadMenu';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import type { OrderLinkParams, ProductRouteParams } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { findLinkedProducts } from '#/ordering/links/linkedProducts';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { isActiveMenu } from '#/orderState/activeMenu';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType, OrderType } from '#/orderState/orderTypes';
import { isRestaurantChoiceIdle } from '#/orderState/restaurantChoice';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

const beginLink = numberRequests();

/** The order type from before the links that are being followed. */
let before: OrderType | undefined;

type Link = OrderLinkParams & Partial<ProductRouteParams>;

/** Whether a restaurant sells what a link names; nothing if its menu can't be had. */
async function hasLinkedProducts(
  refid: string,
  modeType: ModeType,
  { posItemIds, posItemId }: Link,
) {
  const wanted = posItemIds ?? posItemId;
  if (wanted === undefined) return true;
  try {
    const { items } = await fetchMenu(modeType, refid, true);
    return findLinkedProducts(String(wanted), items).length > 0;
  } catch (error) {
    logError(error);
    return undefined;
  }
}

/** Makes the order mode of a link active, together with the menu that goes with it. */
export function useLinkedMenu() {
  const { modeType, serviceType, setOrderType, setServiceType } = useOrderTypeAdapter();
  const { setRestaurantMenu } = useRestaurantsAdapter();
  const { showProgress, showChoiceFailureAlert, showMissingProductAlert } = useRestaurantNotices();
  const { deliveryAddress } = useTabOrderNavigate();

  /**
   * What the link doesn't name stays. False when the menu can't be had, or has nothing of a link that
   * would cost the basket: the order type is then the one from before, and the customer has been told.
   */
  return async function openLinkedMenu(link: Link) {
    const linkedMode = link.modeType ?? modeType ?? MODE_TYPE.COLLECT;
    const isNewest = beginLink();
    before ??= { modeType, serviceType };
    // Before the menu, since the restaurant of this mode decides on whether the basket stays.
    const linked = setOrderType(linkedMode, link.modeType ? undefined : serviceType);

    const refidInUse = getActiveRestaurantServiceAdapter()?.refid;
    const refid = link.refid ?? refidInUse;
    if (!refid) {
      // Without a restaurant, no menu could price the basket, which then stays as it is.
      const isDelivered = isDelivery(linkedMode);
      if (isDelivered || store.getState().Basket.items.size > 0) {
        setOrderType(before.modeType, before.serviceType);
      }
      before = undefined;
      // Which restaurant delivers depends on the address.
      if (isDelivered) navigateAfterMount(deliveryAddress);
      return !isDelivered;
    }
    const isInUse = refid === refidInUse && isActiveMenu(refid, linkedMode);
    // If another restaurant is just being chosen, this one is chosen again, or the other would win.
    if (isInUse && isRestaurantChoiceIdle()) {
      before = undefined;
      refreshBasket();
      return true;
    }

    const closeProgress = showProgress();
    const isBasketEmpty = store.getState().Basket.items.size === 0;
    // Looked for first, or the basket could be emptied for nothing.
    const isSold = isBasketEmpty || (await hasLinkedProducts(refid, linkedMode, link));
    const isLoaded = isSold && isNewest() && (await setRestaurantMenu(refid, linkedMode));
    closeProgress();
    if (!isNewest()) return false;

    if (!isLoaded) {
      // Each order mode keeps a service type of its own: first restores that of the link's mode.
      setServiceType(linked.serviceType);
      setOrderType(before.modeType, before.serviceType);
      refreshBasket();
      if (isSold === false) showMissingProductAlert();
      else showChoiceFailureAlert(refid, linkedMode);
    }
    before = undefined;
    return Boolean(isLoaded);
  };
}
