import type { PropsWithChildren } from 'react';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { lazyScreen } from '#/navigation/lazyScreen';
import { isAskedAbout } from '#/orders/inDoubt/ledgerRules';
import { useIsInCheckout, usePayments } from '#/orders/inDoubt/paymentLedger';
import { isBeingPlaced } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useAlert } from '#/providers/AlertProvider';

// Loaded when needed, as most starts of the app have no such order.
const OrderInDoubtWatch = lazyScreen(
  async () => (await import('#/ordering/inDoubt/OrderInDoubtWatch')).OrderInDoubtWatch,
  null,
);

/**
 * Follows an order that is being placed, on every screen and after a restart of the app. It pauses
 * while a checkout follows the order itself, and while the customer reads what matters more.
 */
export function OrderInDoubtProvider({ children }: PropsWithChildren) {
  const { activeOrders } = useRecentOrders();
  const isInCheckout = useIsInCheckout();
  const isActive = useAppIsActive();
  const isReading = useAlert().alert?.comesFirst === true;
  const isInDoubt = usePayments().some(isAskedAbout) || activeOrders.some(isBeingPlaced);
  const isFollowed = isInDoubt && isActive && !isInCheckout && !isReading;
  return (
    <>
      {children}
      {isFollowed ? <OrderInDoubtWatch /> : null}
    </>
  );
}
