import type { PropsWithChildren } from 'react';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { lazyScreen } from '#/navigation/lazyScreen';
import { useOrdersInDoubtStore } from '#/orders/inDoubt/orderInDoubt';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { isBeingPlaced } from '#/orders/recent/recentOrdersState';

// Most starts have no such order, and none should wait for what it takes.
const LastOrderWatch = lazyScreen(
  async () => (await import('#/ordering/lastOrder/LastOrderWatch')).LastOrderWatch,
  null,
);

/**
 * Has an order that is being placed followed wherever the customer is, and after a start of the app, too;
 * but not while a checkout sees to it.
 */
export function LastOrderProvider({ children }: PropsWithChildren) {
  const { activeOrders } = useRecentOrders();
  const isAttended = useOrdersInDoubtStore((doubts) => doubts.isAttended);
  const isActive = useAppIsActive();
  const isFollowed = activeOrders.some(isBeingPlaced) && isActive && !isAttended;
  return (
    <>
      {children}
      {isFollowed ? <LastOrderWatch /> : null}
    </>
  );
}
