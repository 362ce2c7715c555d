import type { ReactNode } from 'react';

import type { RecentOrderSummary } from '#/orders/orderRecords';
import { LiveOrderContainer } from '#/ui-kit/orders/liveOrder/LiveOrderContainer';
import { OrderSummary } from '#/ui-kit/orders/OrderSummary';

type Props = Pick<
  RecentOrderSummary,
  'restaurantName' | 'total' | 'date' | 'cancelled' | 'createdAt'
> & {
  webOrderNumber: string;
  items?: RecentOrderSummary['items'];
  /** Where it was brought. */
  address?: string | null;
  customerDetails?: RecentOrderSummary['customer'];
  orderStateBadge?: ReactNode;
};

/** A delivery of the past. */
export function VexaDeliveryRecentOrder({ items = [], total, orderStateBadge }: Props) {
  return (
    <LiveOrderContainer>
      {orderStateBadge}
      <OrderSummary items={items} price={total} />
    </LiveOrderContainer>
  );
}
