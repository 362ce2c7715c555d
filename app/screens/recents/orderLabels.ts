import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';

/** What the details of an order are headed with. */
export function getOrderLabels({ posOrderNumber, webordernumber }: RecentOrderSummary) {
  return {
    orderDetail: posOrderNumber
      ? localizeString('recents.orderDetailTitleWithOrderNumber', { posOrderNumber })
      : localizeString('recents.orderDetail'),
    subtitle: localizeString('orders.orderHistorySubtitle', { webOrderNumber: webordernumber }),
    editOrder: localizeString('recents.editOrder'),
    orderType: localizeString('recents.orderType'),
    charge: localizeString('recents.charge'),
    missed: localizeString('recents.missed'),
    restaurantInfo: localizeString('recents.restaurantInfo'),
  };
}
