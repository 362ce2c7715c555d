import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import {
  findDisruptiveValues,
  getAvailabilityText,
  getDisruptiveItemStatus,
  getOwnMaxQuantity,
  toHostTime,
} from '#/menu/disruptiveItems';
import type { DisruptiveItemStatus, OrderWithItems } from '#/menu/disruptiveItems';
import type { DisruptiveValue, MenuId } from '#/menu/menuTypes';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';

type OrderEntry = {
  order?: OrderWithItems | null;
  isCheckedIn?: boolean;
  isCheckingIn?: boolean;
  /** When the check-in was asked for, by the phone's clock. */
  checkInTime?: number;
};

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
  const now = (time = phoneTime) => toHostTime(time, lastFetched);

  const findValue = (productId: MenuId) =>
    products.find((product) => product.productId === productId)?.disruptiveValue ?? undefined;

  function getStatus(value: DisruptiveValue | undefined, graceMinutes: number, time?: number) {
    if (!config.enableDisruptiveItems || !value) return notForSale;
    return getDisruptiveItemStatus(value, now(time), graceMinutes);
  }

  function liveOrderHasExpiredDVItems(order: OrderEntry['order'], time?: number): boolean {
    // Nothing expires while the feature is off: what was paid for can be collected.
    if (!order || !config.enableDisruptiveItems) return false;
    const { disruptiveValues = findDisruptiveValues(order, products) } = order;
    const grace = config.disruptiveItemCheckInGracePeriod;
    return disruptiveValues.some((value) => !getStatus(value, grace, time).isItemWithinGracePeriod);
  }

  // A check-in that was asked for in time is never too late, however long its answer takes.
  const isOver = ({ order, isCheckedIn, isCheckingIn, checkInTime }: OrderEntry) =>
    !isCheckedIn && !isCheckingIn && liveOrderHasExpiredDVItems(order, checkInTime);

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
    /** Whether an order holds an item that can't be handed out any more. */
    liveOrderHasExpiredDVItems,
    /** Whether it is too late to check the live order in, kept up to date as time goes by. */
    hasExpiredDVItems: isOver(liveOrder ?? {}),
    /** Whether it is too late to check any of the orders in; true without orders. */
    recentOrdersHaveExpiredDVItems: (orders: OrderEntry[]) => orders.every(isOver),
  };
}
