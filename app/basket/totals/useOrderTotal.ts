import { shallowEqual, useSelector } from 'react-redux';

import { flattenBasketMap, basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem } from '#/basket/basketTypes';
import { getLineTotal } from '#/basket/lines/basketLines';
import {
  calculateDeliveryFees,
  getDeliveryFeeItems,
  useDeliveryFees,
} from '#/basket/totals/deliveryFees';
import { FeeType } from '#/basket/totals/feeTypes';
import type { FeeTypeName } from '#/basket/totals/feeTypes';
import { getOrderAmount } from '#/basket/totals/orderAmount';
import { useDrs } from '#/basket/totals/useDrs';
import { useShippingDiscounts } from '#/basket/totals/useShippingDiscounts';
import { useConfig } from '#/core/config/ConfigProvider';
import { roundMoney } from '#/core/market/roundMoney';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { getDiscountTranslationName } from '#/discounts/discountNames';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';

/** One line between the subtotal and the total. */
export type ServiceItem = {
  /** Names the tooltip of the line, whatever the texts call the fee. */
  feeType?: FeeTypeName;
  name: string;
  amount: number;
  /** Whether the line has a tooltip that explains it. */
  enableToolTip: boolean;
  textColor?: 'green';
  /** Shown with a minus sign. */
  isNegativeAmount?: boolean;
  /** Shows 0 as an amount instead of as free. */
  allowZero?: boolean;
};

type OrderTotalValue = {
  /** What the customer pays; unknown while a delivery has no quote. */
  _currencyTotal: string | undefined;
  /** The price of all products before any discount. */
  subTotal: string;
  serviceItems: ServiceItem[];
};

/** The order's total as the customer reads it, and what it is made up of. */
export function useOrderTotal(): OrderTotalValue {
  const { serviceType } = useOrderTypeAdapter();
  const { bagTaxPosItemIds, foundationPosItemId } = useConfig();
  const displayPrice = useDisplayPrice();
  const lines = flattenBasketMap(useSelector(basketSelectors.getBasketItemsForUseBasketHook));
  const totals = useSelector(basketSelectors.getBasketTotals, shallowEqual);
  const discountTotal = useSelector(basketSelectors.getDiscountTotal);
  const [discount] = useSelector(basketSelectors.getBasketDiscounts);
  const deposits = useDrs().getTotalDrsForBasket(lines);
  const fees = useDeliveryFees();
  const { calculateShippingDiscount } = useShippingDiscounts();

  const { total, totalItemLevelDiscount } = totals;
  const shippingDiscount = calculateShippingDiscount(total, fees.deliveryFee ?? 0);
  const charges = isDelivery(serviceType)
    ? { deposits, deliveryFees: calculateDeliveryFees(fees, total, shippingDiscount?.value) }
    : { deposits, discountTotal };

  const isFeeUnknown =
    isDelivery(serviceType) && fees.applyDeliveryFee && fees.deliveryFee === undefined;

  const serviceItems: ServiceItem[] = [];
  if (isDelivery(serviceType)) {
    for (const item of getDeliveryFeeItems(fees, total, shippingDiscount)) {
      const { feeType, name, amount, enableToolTip, textColor } = item;
      serviceItems.push({ feeType, name, amount, enableToolTip, textColor });
    }
  } else if (discount && discountTotal > 0) {
    serviceItems.push(saving(getDiscountTranslationName(discount.discountType), discountTotal));
  }
  const bags = lines.filter(({ item }) => bagTaxPosItemIds.includes(item.posItemId));
  const donations = lines.filter(({ item }) => item.posItemId === foundationPosItemId);
  const bagsAndDonations = [
    ...chargeFor(bags, localizeString('basket.bagChargeHeader')),
    ...chargeFor(donations, donations[0]?.item.name),
  ];
  serviceItems.push(...bagsAndDonations);
  if (deposits !== 0) {
    serviceItems.push({
      feeType: FeeType.DrsFee,
      name: localizeString('drs.name'),
      amount: deposits,
      enableToolTip: true,
    });
  }
  // A rounding error of binary numbers is no saving.
  if (roundMoney(totalItemLevelDiscount) !== 0) {
    serviceItems.push(saving(localizeString('checkout.totalSavings'), totalItemLevelDiscount));
  }

  return {
    _currencyTotal: isFeeUnknown ? undefined : displayPrice(getOrderAmount(totals, charges)),
    subTotal: displayPrice(bagsAndDonations.reduce((rest, { amount }) => rest - amount, total)),
    serviceItems,
  };
}

/** One row for lines that are ordered like products, but that nobody eats. */
function chargeFor(lines: KeyedBasketItem[], name: string): ServiceItem[] {
  if (lines.length === 0) return [];
  const amount = lines.reduce((sum, line) => sum + getLineTotal(line), 0);
  return [{ name, amount, enableToolTip: false }];
}

function saving(name: string, amount: number): ServiceItem {
  return {
    name,
    amount,
    enableToolTip: false,
    textColor: 'green',
    isNegativeAmount: true,
    allowZero: true,
  };
}
