import { useEffect, useEffectEvent } from 'react';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { logError } from '#/core/logging/logger';
import { isTabAtWork } from '#/core/platform/app/tabWork';
import { useOrderInDoubtNews } from '#/ordering/inDoubt/useOrderInDoubtNews';
import { useWelcomeOrder } from '#/ordering/inDoubt/useWelcomeOrder';
import { getStatusTime } from '#/orders/inDoubt/awaitOrderStatus';
import {
  findOrderInDoubt,
  giveUpUnpaid,
  isBasketOf,
  settleOrder,
  useOrdersInDoubtStore,
} from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import { useOrderInDoubt } from '#/orders/inDoubt/useOrderInDoubt';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

/** Keeps asking about an order that is being placed, and tells the customer what became of it. */
export function OrderInDoubtWatch() {
  const { refreshRecentOrders } = useRecentOrders();
  const { lookAfter } = useOrderInDoubt();
  const welcomeOrder = useWelcomeOrder();
  const { tellSuccess, tellOrderFailure, tellUnpaid } = useOrderInDoubtNews();

  async function lookAfterOrder(order: OrderInDoubt) {
    const { webordernumber } = order;
    // Meanwhile a press on the pay button may have taken over, or the member may have signed out.
    const isMine = () =>
      !useOrdersInDoubtStore.getState().isAttended &&
      findOrderInDoubt()?.webordernumber === webordernumber;

    const verdict = await lookAfter(order);
    // Customers may take long over the gateway's sheet in another tab, which then tells its end.
    const isBeingPaid = verdict === 'unpaid' && (await isTabAtWork(webordernumber));
    if (isBeingPaid || !isMine()) return;
    if (verdict === 'taken' || verdict === 'known') {
      const welcomed = await welcomeOrder(order, isMine);
      if (!welcomed) return;
      // At once, or the same meal could be ordered again.
      if (isBasketOf(welcomed)) resetBasketToDefault();
      tellSuccess();
    } else if (verdict === 'failed' || verdict === 'out of time') {
      settleOrder(webordernumber);
      if (verdict === 'failed') tellOrderFailure();
    } else if (verdict === 'unpaid') {
      // No message for somebody who has cancelled the payment, or was told before.
      if (order.reservation !== 'unlikely' && giveUpUnpaid(webordernumber, verdict)) tellUnpaid();
    } else return;
    await refreshRecentOrders();
  }

  const look = useEffectEvent(async () => {
    const order = findOrderInDoubt();
    // Without an order in doubt, the one being placed is from another phone.
    await (order ? lookAfterOrder(order) : refreshRecentOrders());
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasEnded = false;
    async function follow() {
      await look().catch(logError);
      if (!hasEnded) timer = setTimeout(follow, getStatusTime('interval'));
    }
    void follow();
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, []);

  return null;
}
