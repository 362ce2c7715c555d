import { EnvUtils } from '#/core/config/EnvUtils';
import { hasText, localizeString } from '#/core/texts/localizeString';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { serviceTypes } from '#/orderState/serviceTypes';
import { getOpeningType, isServiceAvailable } from '#/restaurants/hours/openingHours';
import { getRestaurantAddress } from '#/restaurants/restaurantAddress';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import type { IconName } from '#/ui-kit/icons/iconNames';

/** A live order with what its card says. Fields from the restaurant's record may come later. */
export type MappedLiveOrder = RecentOrderEntry & {
  /** With its "#", as it is shown; null while the customer doesn't need it. */
  orderNumber: string | null;
  checkingIn: boolean;
  checkedIn: boolean;
  checkInEnabled: boolean;
  /** A check-in is on its way. */
  working: boolean;
  disableChange: boolean;
  serviceTypeLabel: string;
  serviceTypeIcon?: IconName;
  timeMessage?: string;
  timespan?: string;
  restaurantName?: string;
  restaurantAddress?: string;
  restaurantLocation?: RestaurantRecord['geolocation'];
};

/** Key of the title over an order that is to be collected. */
export const getLiveOrderHeaderTitle = (order?: { checkedIn?: boolean }): string =>
  order?.checkedIn ? 'liveOrder.checkedInOrderHeaderTitle' : 'liveOrder.liveOrderHeaderTitle';

/** A text that differs by service type; none for a type that the texts don't know. */
export function describeServiceType(
  serviceType: string,
  text: 'CheckInCardDesc' | 'CheckedInTimeDesc' | 'LiveTimeDesc',
): string | undefined {
  const key = `liveOrder.${serviceType}${text}`;
  return hasText(key) ? localizeString(key) : undefined;
}

/** When an order can be collected; nothing until its restaurant's record is there. */
export function getTimeInfo(
  { isCheckedIn, restaurant, serviceType }: RecentOrderEntry,
  now: number,
): Pick<MappedLiveOrder, 'timeMessage' | 'timespan'> {
  if (isCheckedIn) {
    return { timeMessage: describeServiceType(serviceType, 'CheckedInTimeDesc'), timespan: '' };
  }
  if (!restaurant) return {};
  const { openTime, closeTime } = isServiceAvailable(restaurant, getOpeningType(serviceType), now);
  return {
    timeMessage: describeServiceType(serviceType, 'LiveTimeDesc'),
    timespan: [openTime, closeTime].filter(Boolean).join(' - '),
  };
}

type Surroundings = {
  now: number;
  /** Whether the price depends on how the order is handed over. */
  hasFixedServiceType: boolean;
};

export function mapLiveOrder(
  entry: RecentOrderEntry,
  { now, hasFixedServiceType }: Surroundings,
): MappedLiveOrder {
  const { order, restaurant, serviceType, isCheckedIn, isCheckingIn } = entry;
  const checkedIn =
    isCheckedIn || order.customerStatus === EnvUtils.getEnvParam('orderStatus.recalled');
  const isNumberNeeded = checkedIn || serviceType === EnvUtils.getEnvParam('serviceType.driveThru');
  const known = serviceTypes.get(serviceType);
  return {
    ...entry,
    orderNumber: isNumberNeeded && order.posOrderNumber ? `#${order.posOrderNumber}` : null,
    checkingIn: isCheckingIn,
    checkedIn,
    checkInEnabled: !checkedIn,
    working: isCheckingIn,
    disableChange: hasFixedServiceType || isCheckedIn || isCheckingIn,
    serviceTypeLabel: known ? localizeString(known.name) : serviceType,
    serviceTypeIcon: known?.icon,
    ...getTimeInfo(entry, now),
    restaurantName: order.restaurant?.name,
    restaurantAddress: restaurant && getRestaurantAddress(restaurant),
    restaurantLocation: restaurant?.geolocation,
  };
}
