import { useNavigation } from '@react-navigation/native';

import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { buildOrderStateBadge } from '#/screens/recents/buildOrderStateBadge';
import { VexaDeliveryRecentOrder } from '#/screens/recents/delivery/VexaDeliveryRecentOrder';
import { getOrderLabels } from '#/screens/recents/orderLabels';
import { useHelpLinks } from '#/screens/recents/useHelpLinks';
import { OrderSummaryCard } from '#/ui-kit/orders/OrderSummaryCard';

type Props = {
  order: RecentOrderSummary;
  /** Whether the order has just ended before the eyes of the customer. */
  isNews?: boolean;
};

/** An order that has come to its end, good or bad. */
export function PastOrder({ order, isNews }: Props) {
  const navigation = useNavigation();
  const { showFooterContactLink, openFaqs, openContactPage } = useHelpLinks();
  const { customer, restaurantName, webordernumber } = order;
  const orderStateBadge = buildOrderStateBadge(order, navigation, isNews);

  if (orderStatusPredicates.isDeliveryModeType(order.modeType)) {
    return (
      <VexaDeliveryRecentOrder
        webOrderNumber={webordernumber}
        items={order.items}
        restaurantName={restaurantName}
        total={order.total}
        date={order.date}
        address={customer?.address}
        cancelled={order.cancelled}
        createdAt={order.createdAt}
        customerDetails={customer}
        orderStateBadge={orderStateBadge}
      />
    );
  }
  return (
    <OrderSummaryCard
      items={order.items ?? []}
      price={order.total}
      chargeDetails={order.chargeDetails}
      storeName={restaurantName}
      restaurant={{ name: restaurantName }}
      date={order.date}
      orderStateBadge={orderStateBadge}
      labels={getOrderLabels(order)}
      showFooterContactLink={showFooterContactLink}
      footerHelpDescription={localizeString('recents.needHelp')}
      footerLinkFaqText={localizeString('recents.viewFAQs')}
      footerLinkContactUsText={localizeString('recents.contactUs')}
      onFooterFaqCtaPress={openFaqs}
      onFooterContactUsCtaPress={openContactPage}
    />
  );
}
