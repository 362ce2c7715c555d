import type { BasketItemEntry } from '#/basket/basketTypes';
import { addFeeLines, getDeposit, getDepositFees } from '#/basket/totals/depositFees';
import type { LineWithDeposits } from '#/basket/totals/depositFees';
import { useConfig } from '#/core/config/ConfigProvider';
import type { MenuProduct } from '#/menu/menuTypes';
import { useActiveMenuItems } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { SERVICE_TYPE } from '#/orderState/orderTypes';

/** Always the same empty list, as `getDepositFees` remembers its tables by list. */
const noProducts: MenuProduct[] = [];

/** The deposits on the bottles and cans of the current order. */
export function useDrs() {
  const { drsEnabledGlobally, drsEnabledForTakeOutOnly } = useConfig();
  const { serviceType } = useOrderTypeAdapter();
  const menu = useActiveMenuItems();

  const staysHere =
    serviceType === SERVICE_TYPE.DINE_IN || serviceType === SERVICE_TYPE.TABLE_SERVICE;
  const isEnabled = drsEnabledGlobally || (drsEnabledForTakeOutOnly && !staysHere);
  const products = (isEnabled && menu) || noProducts;
  const fees = getDepositFees(products);

  function getDrsTotalForBasketItem({ item, config }: BasketItemEntry): number {
    const containers =
      item.type === 'Single'
        ? [item.objectKey]
        : Object.values(config.components).map((component) => component.singleItemObjectKey);
    const deposits = containers.map((objectKey) => getDeposit(fees, objectKey));
    return deposits.reduce((sum, deposit) => sum + deposit, 0) * config.quantity;
  }

  return {
    isDrsEnabled: () => isEnabled,
    isItemDrsApplicable: (objectKey: string) => fees.has(objectKey),
    getDrsFeeByObjectKey: (objectKey: string) => getDeposit(fees, objectKey),
    getDrsTotalForBasketItem,
    getTotalDrsForBasket: (lines: (BasketItemEntry | undefined)[]) =>
      lines.reduce((sum, line) => sum + (line ? getDrsTotalForBasketItem(line) : 0), 0),
    /** The lines of an order, followed by those of its deposits. */
    processOrderPayloadForDrs: <Line extends LineWithDeposits>(lines: Line[]) =>
      addFeeLines(lines, products),
    /** Whether deposits depend on the service type. */
    isDrsEnabledForTakeOutOrders: () => drsEnabledForTakeOutOnly && !drsEnabledGlobally,
  };
}
