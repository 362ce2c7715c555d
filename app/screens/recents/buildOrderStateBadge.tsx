import type { NavigationProp } from '@react-navigation/native';

import { localizeString } from '#/core/texts/localizeString';
import type { RouteParams } from '#/navigation/routeParams';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { OrderStateBadge } from '#/screens/recents/OrderStateBadge';

/** The badge of an order that was cancelled or refunded; the others have none. */
export function buildOrderStateBadge(
  { status }: RecentOrderSummary,
  _navigation: Pick<NavigationProp<RouteParams>, 'navigate'>,
) {
  if (status !== 'Cancelled') return null;
  return (
    <OrderStateBadge highlightBadge badgeText={localizeString('recents.orderCancelledBadge')} />
  );
}
