import { EnvUtils } from '#/core/config/EnvUtils';
import { localizeString } from '#/core/texts/localizeString';
import {
  describeServiceType,
  getLiveOrderHeaderTitle,
  type MappedLiveOrder,
} from '#/screens/recents/liveOrder/mapLiveOrder';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';

/** What the cards of all orders to collect say. */
export function getLabels({ order, webordernumber, serviceType }: MappedLiveOrder) {
  const { posOrderNumber } = order;
  const isTableService = serviceType === EnvUtils.getEnvParam('serviceType.tableService');
  const tableNumberLabelDescription = localizeString('liveOrder.tableNumberLabelDescription');
  return {
    changeLabel: localizeString('basket.change'),
    restaurantDistanceLabel: localizeString('liveOrder.restaurantDistanceLabel'),
    footerDescription: localizeString('liveOrder.needHelp'),
    footerLinkText: localizeString('liveOrder.viewFAQs'),
    footerLinkContactUsText: localizeString('liveOrder.contactUs'),
    directionsLabel: localizeString('liveOrder.directions'),
    pickUpSectionTitle: localizeString('liveOrder.pickUpSectionTitle'),
    orderSectionTitle: posOrderNumber
      ? localizeString('liveOrder.orderSectionTitleWithOrderNumber', { posOrderNumber })
      : localizeString('liveOrder.orderSectionTitle'),
    orderSectionSubtitle: localizeString('orders.orderHistorySubtitle', {
      webOrderNumber: webordernumber,
    }),
    // These two texts name no table: only the phone that has checked in knows its number.
    checkedInOrderHeading: localizeString(
      isTableService ? 'recents.TableServiceCheckedInHomeTitle' : 'liveOrder.checkedInOrderHeading',
    ),
    checkedInOrderDescription: isTableService
      ? tableNumberLabelDescription
      : localizeString('liveOrder.checkedInOrderDescription'),
    tableNumberLabel: localizeString('liveOrder.tableNumberLabel'),
    tableNumberLabelDescription,
  };
}

/** What an order's card says of the way to the restaurant and the check-in there. */
export function getTitles(
  liveOrder: MappedLiveOrder,
  isUserInCheckInRadius: boolean,
): Pick<LiveOrderCheckinCardProps, 'headerTitle' | 'title' | 'description'> {
  const { serviceType } = liveOrder;
  const isDriveThru = serviceType === EnvUtils.getEnvParam('serviceType.driveThru');

  function getTitleKey() {
    if (isUserInCheckInRadius) return 'liveOrder.checkInCardInRadiusTitle';
    return isDriveThru
      ? 'liveOrder.drivethruCheckInCardNoRadiusTitle'
      : 'liveOrder.checkInCardNoRadiusTitle';
  }

  return {
    headerTitle: localizeString(
      isDriveThru ? 'liveOrder.driveThruCheckedInCardTitle' : getLiveOrderHeaderTitle(liveOrder),
    ),
    title: localizeString(getTitleKey()),
    description: describeServiceType(serviceType, 'CheckInCardDesc'),
  };
}
