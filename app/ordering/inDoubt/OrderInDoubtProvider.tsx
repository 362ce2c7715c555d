import type { PropsWithChildren } from 'react';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { lazyScreen } from '#/navigation/lazyScreen';
import { useOrdersInDoubtStore } from '#/orders/inDoubt/orderInDoubt';
import { isBeingPlaced } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

// Loaded when needed, as most starts of the app have no such order.
const OrderInDoubtWatch = lazyScreen(
  async () => (await import('#/ordering/inDoubt/OrderInDoubtWatch')).OrderInDoubtWatch,
  null,
);

/**
 * Follows an order that is being placed, on every screen and after a restart of the app. It pauses
 * while a checkout follows the order itself.
 */
export function OrderInDoubtProvider({ children }: PropsWithChildren) {
  const { activeOrders } = useRecentOrders();
  const isInCheckout = useOrdersInDoubtStore((doubts) => doubts.isInCheckout);
  const isActive = useAppIsActive();
  const isFollowed = activeOrders.some(isBeingPlaced) && isActive && !isInCheckout;
  return (
    <>
      {children}
      {isFollowed ? <OrderInDoubtWatch /> : null}
    </>
  );
}
