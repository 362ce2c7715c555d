import { refreshBasket } from '#/basket/basketOperations';
import { numberRequests } from '#/core/time/numberRequests';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { askToClearBasket, takeLinkAgreement } from '#/ordering/askToClearBasket';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { isActiveMenu } from '#/orderState/activeMenu';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { isDelivery } from '#/orderState/orderTypes';
import type { ModeType, OrderType } from '#/orderState/orderTypes';
import { isRestaurantChoiceIdle, wouldEmptyBasket } from '#/orderState/restaurantChoice';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

const beginLink = numberRequests();

/** The order type from before the links that are being followed. */
let before: OrderType | undefined;

/** Makes the order mode of a link active, together with the menu that goes with it. */
export function useLinkedMenu() {
  const keepsBothMenus = useKeepsBothMenus();
  const { modeType, serviceType, setOrderType, setServiceType } = useOrderTypeAdapter();
  const { setRestaurantMenu } = useRestaurantsAdapter();
  const { showProgress, showChoiceFailureAlert } = useRestaurantNotices();
  const { deliveryAddress } = useTabOrderNavigate();

  /**
   * Without a `refid` the restaurant stays. False when the customer keeps the basket instead, or when
   * the menu can't be had: the order type is then the one from before, and the customer has been told.
   */
  return async function openLinkedMenu(linkedMode: ModeType, linkedRefid?: string) {
    // Waits only for an answer: what else the link sets comes after its order mode.
    const mustAsk =
      !takeLinkAgreement(linkedMode, linkedRefid) && wouldEmptyBasket(linkedRefid, linkedMode);
    if (mustAsk && !(await askToClearBasket())) return false;
    // Only now, as an earlier link goes on if this one is declined.
    const isNewest = beginLink();
    before ??= { modeType, serviceType };
    // Before the menu, since the restaurant of this mode decides on whether the basket stays.
    const linked = setOrderType(linkedMode);

    const refidInUse = getActiveRestaurantServiceAdapter()?.refid;
    // With state saving, each mode has its own restaurant and menu already.
    const refid = linkedRefid ?? (keepsBothMenus ? undefined : refidInUse);
    if (isDelivery(linkedMode) && !refid && !refidInUse) {
      // Which restaurant delivers depends on the address; until then, no menu can price the basket.
      setOrderType(before.modeType, before.serviceType);
      before = undefined;
      navigateAfterMount(deliveryAddress);
      return false;
    }
    const isInUse = refid && refid === refidInUse && isActiveMenu(refid, linkedMode);
    // If another restaurant is just being chosen, this one is chosen again, or the other would win.
    if (!refid || (isInUse && isRestaurantChoiceIdle())) {
      before = undefined;
      refreshBasket();
      return true;
    }

    const closeProgress = showProgress();
    const isLoaded = await setRestaurantMenu(refid, linkedMode);
    closeProgress();
    if (!isNewest()) return false;

    if (!isLoaded) {
      // Each order mode keeps a service type of its own: first restores that of the link's mode.
      setServiceType(linked.serviceType);
      setOrderType(before.modeType, before.serviceType);
      refreshBasket();
      showChoiceFailureAlert(refid, linkedMode);
    }
    before = undefined;
    return isLoaded;
  };
}
