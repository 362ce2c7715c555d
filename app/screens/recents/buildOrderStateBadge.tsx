import { events } from '#/core/analytics/events';
import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { OrderStateBadge } from '#/screens/recents/OrderStateBadge';
import type { OrderStateBadgeProps } from '#/screens/recents/OrderStateBadge';

type OrderState = Pick<
  RecentOrderSummary,
  'status' | 'deliveryStatus' | 'modeType' | 'serviceType' | 'webordernumber'
>;

type Wording = Pick<
  OrderStateBadgeProps,
  | 'badgeText'
  | 'stateInfoSummaryText'
  | 'stateInfoDescriptionText'
  | 'linkTitleKey'
  | 'linkUriKey'
  | 'trackEventAction'
>;

const describeRefund = () => ({
  stateInfoSummaryText: localizeString('recents.fundsReturnedInfo'),
  stateInfoDescriptionText: localizeString('recents.fundsReturnedFaqLinkText'),
  linkTitleKey: 'recents.fundsReturnedFaqLinkTitle',
});

function describeState({ status, deliveryStatus, modeType }: OrderState): Wording | null {
  const mode = orderStatusPredicates.isDeliveryModeType(modeType) ? 'Delivery' : 'ClickAndCollect';
  if (status === 'Cancelled' && deliveryStatus === 'Undeliverable') {
    return {
      badgeText: localizeString('recents.orderUndeliverableBadge'),
      stateInfoSummaryText: localizeString('recents.undeliverableInfo'),
      stateInfoDescriptionText: localizeString('recents.undeliverableFaqLinkText'),
      linkTitleKey: 'recents.faqLinkTitle',
      linkUriKey: 'links.orderUndeliverableFaqs',
      trackEventAction: events.viewUndeliverableFaq,
    };
  }
  if (status === 'Cancelled') {
    return {
      ...describeRefund(),
      badgeText: localizeString('recents.orderCancelledBadge'),
      linkUriKey: `links.orderCancelled${mode}Faqs`,
      trackEventAction: events.viewCancelledFaq,
    };
  }
  if (status === 'Refunded') {
    return {
      ...describeRefund(),
      badgeText: localizeString('recents.refundIssuedBadge'),
      linkUriKey: `links.orderRefunded${mode}Faqs`,
      trackEventAction: events.viewRefundedFaq,
    };
  }
  return null;
}

/** The badge of an order that was cancelled or refunded; the others have none. */
export function buildOrderStateBadge(
  order: OrderState,
  navigation: OrderStateBadgeProps['navigation'],
  isNews = false,
) {
  const wording = describeState(order);
  return (
    wording && (
      <OrderStateBadge
        {...wording}
        highlightBadge
        isNews={isNews}
        navigation={navigation}
        orderStatus={order.status}
        modeType={order.modeType}
        serviceType={order.serviceType}
        webOrderNumber={order.webordernumber}
      />
    )
  );
}
