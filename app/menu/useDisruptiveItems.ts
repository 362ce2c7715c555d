import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import {
  getAvailabilityText,
  getDisruptiveItemStatus,
  getOwnMaxQuantity,
  hasExpiredItem,
  toHostTime,
} from '#/menu/disruptiveItems';
import type { DisruptiveItemStatus, OrderWithItems } from '#/menu/disruptiveItems';
import type { DisruptiveValue, MenuId } from '#/menu/menuTypes';
import { useV10MenuAdapter } from '#/orderState/useV10Menu';

type OrderEntry = { order?: OrderWithItems | null };

const notForSale: DisruptiveItemStatus = { isItemAvailable: false, isItemWithinGracePeriod: false };

/**
 * Products that are sold only at certain times, "disruptive" ones to the menu, and whether they can be
 * ordered or handed out now. A live order is watched for items that can no longer be handed out.
 */
export function useDisruptiveItems(liveOrder?: OrderEntry | null) {
  const config = useConfig();
  const { products, lastFetched } = useV10MenuAdapter();
  const phoneTime = useNow(config.disruptiveItemExpiryCheckInterval, config.enableDisruptiveItems);
  // Only when asked for: zones are slow to set up, and most starts sell nothing by the clock.
  const now = () => toHostTime(phoneTime, lastFetched);

  const findValue = (productId: MenuId) =>
    products.find((product) => product.productId === productId)?.disruptiveValue ?? undefined;

  function getStatus(value: DisruptiveValue | undefined, graceMinutes: number) {
    if (!config.enableDisruptiveItems || !value) return notForSale;
    return getDisruptiveItemStatus(value, now(), graceMinutes);
  }

  const isExpired = (value: DisruptiveValue) =>
    !getStatus(value, config.disruptiveItemCheckInGracePeriod).isItemWithinGracePeriod;

  // Nothing expires while the feature is off: what was paid for can be collected.
  const liveOrderHasExpiredDVItems = (order: OrderEntry['order']) =>
    order && config.enableDisruptiveItems ? hasExpiredItem(order, products, isExpired) : false;

  return {
    isEnabled: config.enableDisruptiveItems,
    /** Whether or not the feature is on, so that screens can hide such products while it is off. */
    isItemDisruptive: (productId: MenuId) => findValue(productId) !== undefined,
    hasLimitedCustomisation: (productId: MenuId) =>
      config.enableDisruptiveItems && Boolean(findValue(productId)?.limitedCustomisation),
    getDVMaxQuantity(productId: MenuId): number {
      const value = findValue(productId);
      return (value && getOwnMaxQuantity(value)) ?? config.basketConfig.maxQuantity;
    },
    getDVItemStatusForOrdering: (productId: MenuId) =>
      getStatus(findValue(productId), config.disruptiveItemPurchaseGracePeriod),
    getDVItemStatusForCheckIn: (productId: MenuId) =>
      getStatus(findValue(productId), config.disruptiveItemCheckInGracePeriod),
    getAvailableTimeString(productId: MenuId): string {
      const value = findValue(productId);
      return value ? getAvailabilityText(value, now()) : '';
    },
    liveOrderHasExpiredDVItems,
    /** The same of the live order, as time goes by. */
    hasExpiredDVItems: liveOrderHasExpiredDVItems(liveOrder?.order),
    /** Whether every order has such an item; true without orders. */
    recentOrdersHaveExpiredDVItems: (orders: OrderEntry[]) =>
      orders.every((entry) => liveOrderHasExpiredDVItems(entry.order)),
  };
}
