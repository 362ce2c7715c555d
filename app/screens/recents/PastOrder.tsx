import { localizeString } from '#/core/texts/localizeString';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { getOrderLabels } from '#/screens/recents/orderLabels';
import { useHelpLinks } from '#/screens/recents/useHelpLinks';
import { OrderSummaryCard } from '#/ui-kit/orders/OrderSummaryCard';

type Props = { order: RecentOrderSummary };

/** An order that was collected, or would have been. */
export function PastOrder({ order }: Props) {
  const { showFooterContactLink, openFaqs, openContactPage } = useHelpLinks();
  const { restaurantName } = order;
  return (
    <OrderSummaryCard
      items={order.items ?? []}
      price={order.total}
      itemsText={localizeString('recents.items')}
      itemsPluralText={localizeString('recents.itemsPlural')}
      chargeDetails={order.chargeDetails}
      storeName={restaurantName}
      restaurant={{ name: restaurantName }}
      date={order.date}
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
