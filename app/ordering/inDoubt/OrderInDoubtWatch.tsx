import { resetBasketToDefault } from '#/basket/basketOperations';
import { isTabLockHeld } from '#/core/platform/app/tabLock';
import { useCompleteOrder } from '#/ordering/inDoubt/useCompleteOrder';
import { useOrderInDoubtAlerts } from '#/ordering/inDoubt/useOrderInDoubtAlerts';
import { useOrderPolling } from '#/ordering/inDoubt/useOrderPolling';
import {
  changeDoubt,
  isBasketOf,
  listOrdersInDoubt,
  settleOrder,
  useOrdersInDoubtStore,
} from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import { useOrderInDoubt } from '#/orders/inDoubt/useOrderInDoubt';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

/** Keeps asking about orders that are being placed, and tells the customer what became of them. */
export function OrderInDoubtWatch() {
  const { refreshRecentOrders } = useRecentOrders();
  const { fetchVerdict } = useOrderInDoubt();
  const completeOrder = useCompleteOrder();
  const { showSuccessAlert, showSecondOrderAlert, showOrderFailureAlert, showUnpaidAlert } =
    useOrderInDoubtAlerts();

  async function settleIfDecided(order: OrderInDoubt) {
    const { webordernumber } = order;
    const verdict = await fetchVerdict(order);
    // Customers may take long over the gateway's sheet in another tab, which then tells its end.
    if (verdict === 'unpaid' && (await isTabLockHeld(webordernumber))) return;

    // Meanwhile a press on the pay button may have taken over, or the member may have signed out.
    const findMine = () =>
      useOrdersInDoubtStore.getState().isInCheckout
        ? undefined
        : listOrdersInDoubt().find((each) => each.webordernumber === webordernumber);
    const mine = findMine();
    if (!mine) return;

    if (verdict === 'taken' || verdict === 'known') {
      const completed = await completeOrder(mine, () => Boolean(findMine()));
      if (!completed) return;
      // At once, or the same meal could be ordered again.
      if (isBasketOf(completed)) resetBasketToDefault();
      if (completed.isSecond) showSecondOrderAlert();
      else showSuccessAlert();
    } else if (verdict === 'failed' || verdict === 'out of time' || verdict === 'unpaid') {
      // A bank can be slower still, so the next press on the pay button asks once more.
      if (verdict === 'unpaid') changeDoubt(webordernumber, { reservation: 'unlikely' });
      else settleOrder(webordernumber);
      // No bad news while another order may bring the meal, or has brought it.
      const isLastHope =
        !mine.isSecond &&
        listOrdersInDoubt().every(({ reservation }) => reservation === 'unlikely');
      if (isLastHope && verdict === 'failed') showOrderFailureAlert();
      // No message for somebody who has cancelled the payment, or was told before.
      if (isLastHope && verdict === 'unpaid' && mine.reservation !== 'unlikely') showUnpaidAlert();
    } else return;
    await refreshRecentOrders();
  }

  useOrderPolling(true, async () => {
    const orders = listOrdersInDoubt();
    for (const order of orders) await settleIfDecided(order);
    // Without an order in doubt, the one being placed is from another phone.
    if (orders.length === 0) await refreshRecentOrders();
  });

  return null;
}
