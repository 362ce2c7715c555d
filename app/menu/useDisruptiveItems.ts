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
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

type OrderEntry = { order?: OrderWithItems | null };

const notForSale: DisruptiveItemStatus = { isItemAvailable: false, isItemWithinGracePeriod: false };

/**
 * Tells whether disruptive items can be ordered or handed out now. A live order is watched for
 * items that can no longer be handed out.
 */
export function useDisruptiveItems(liveOrder?: OrderEntry | null) {
  const config = useConfig();
  const { products, lastFetched } = useV10MenuAdapter();
  const phoneTime = useNow(config.disruptiveItemExpiryCheckInterval, config.enableDisruptiveItems);
  // Only when needed, as time zones are slow to set up and most menus have no disruptive items.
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
    /** Also true while the feature is off, so that screens can hide such products. */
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
    /** Whether the live order holds such an item, kept up to date as time goes by. */
    hasExpiredDVItems: liveOrderHasExpiredDVItems(liveOrder?.order),
    /** Whether every order has such an item; true without orders. */
    recentOrdersHaveExpiredDVItems: (orders: OrderEntry[]) =>
      orders.every((entry) => liveOrderHasExpiredDVItems(entry.order)),
  };
}
