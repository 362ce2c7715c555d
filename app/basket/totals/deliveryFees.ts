import { FeeType } from '#/basket/totals/feeTypes';
import type { FeeTypeName } from '#/basket/totals/feeTypes';
import { useConfig } from '#/core/config/ConfigProvider';
import type { VexaDeliveryFees } from '#/core/config/configValues';
import { roundMoney } from '#/core/market/roundMoney';
import { localizeString } from '#/core/texts/localizeString';
import { parsePrice } from '#/menu/product/parsePrice';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type { DeliveryQuote } from '#/restaurants/restaurantTypes';

type SmallOrderFeeTier = {
  /** The band of basket totals that pay the fee; the lower end is only told to the customer. */
  minValue: number;
  maxValue: number;
  fee: number;
  posItemId?: string;
};

/** What a delivery costs beside its food; a fee whose `apply...` is false costs nothing. */
export type DeliveryFees = {
  deliveryFeeName: string;
  applyDeliveryFee: boolean;
  /** From the restaurant's quote, like its `posItemId`; absent without a quote. */
  deliveryFee?: number;
  deliveryFeePosItemId?: string;
  serviceChargeName: string;
  applyServiceCharge: boolean;
  serviceCharge: number;
  serviceChargePosItemId?: string;
  smallOrderFee: {
    name: string;
    applySmallOrderFee: boolean;
    tierOne: SmallOrderFeeTier;
    tierTwo: SmallOrderFeeTier;
  };
};

export type ShippingDiscount = {
  /** Taken off the delivery fee, not rounded. */
  value: number;
  /** `posItemId` of the discounted delivery. */
  posItemId?: string;
};

/** One fee as a line of a delivery order. */
export type DeliveryFeeItem = {
  feeType: FeeTypeName;
  name: string;
  amount: number;
  posItemId?: string;
  /** Whether the line has a tooltip that explains the fee. */
  enableToolTip: true;
  textColor?: 'green';
};

const noTier: SmallOrderFeeTier = { minValue: 0, maxValue: 0, fee: 0 };

/** The fees by the current settings and delivery quote. */
export function useDeliveryFees(): DeliveryFees {
  const { vexaDeliveryFees } = useConfig();
  const quote = useFindRestaurantStore(({ deliveryQuote }) => deliveryQuote);
  if (!vexaDeliveryFees) {
    throw new Error('Cannot determine delivery fees - the application settings are not available');
  }
  return toDeliveryFees(vexaDeliveryFees, quote);
}

/** A fee that the settings leave incomplete is off, as before their first sync. */
function toDeliveryFees(
  { deliveryFee, serviceCharge, smallOrderFee }: Partial<VexaDeliveryFees>,
  quote: DeliveryQuote | null,
): DeliveryFees {
  const charge = parsePrice(serviceCharge?.amount);
  const tierOne = toTier(smallOrderFee?.tierOne);
  const tierTwo = toTier(smallOrderFee?.tierTwo);
  return {
    deliveryFeeName: localizeString('checkoutVexaDelivery.deliveryFee'),
    applyDeliveryFee: isOn(deliveryFee),
    deliveryFee: parsePrice(quote?.deliveryFee.amount),
    deliveryFeePosItemId: quote?.deliveryFee.posItemId,
    serviceChargeName: localizeString('checkoutVexaDelivery.serviceFee'),
    applyServiceCharge: isOn(serviceCharge) && charge !== undefined,
    serviceCharge: charge ?? 0,
    serviceChargePosItemId: serviceCharge?.posItemId,
    smallOrderFee: {
      name: localizeString('checkoutVexaDelivery.smallOrderFee'),
      applySmallOrderFee: isOn(smallOrderFee) && Boolean(tierOne && tierTwo),
      tierOne: tierOne ?? noTier,
      tierTwo: tierTwo ?? noTier,
    },
  };
}

function isOn(fee: { enabled?: string } | undefined): boolean {
  return fee !== undefined && (!fee.enabled || fee.enabled.toLowerCase() === 'true');
}

function toTier(tier: VexaDeliveryFees['smallOrderFee']['tierOne']): SmallOrderFeeTier | undefined {
  const minValue = parsePrice(tier?.minValue);
  const maxValue = parsePrice(tier?.maxValue);
  const fee = parsePrice(tier?.amount);
  if (minValue === undefined || maxValue === undefined || fee === undefined) return undefined;
  return { minValue, maxValue, fee, posItemId: tier?.posItemId };
}

/** The fees of a basket, whose total counts before any discount. */
export function getDeliveryFeeItems(
  fees: DeliveryFees,
  basketTotal: number,
  shippingDiscount?: ShippingDiscount,
): DeliveryFeeItem[] {
  const items: DeliveryFeeItem[] = [];
  if (fees.applyDeliveryFee && fees.deliveryFee !== undefined) {
    const amount = fees.deliveryFee - (shippingDiscount?.value ?? 0);
    items.push({
      feeType: FeeType.DeliveryFee,
      name: fees.deliveryFeeName,
      amount,
      posItemId: shippingDiscount?.posItemId ?? fees.deliveryFeePosItemId,
      enableToolTip: true,
      ...(amount <= 0 && { textColor: 'green' }),
    });
  }
  if (fees.applyServiceCharge) {
    items.push({
      feeType: FeeType.ServiceFee,
      name: fees.serviceChargeName,
      amount: fees.serviceCharge,
      posItemId: fees.serviceChargePosItemId,
      enableToolTip: true,
    });
  }
  const tier = findSmallOrderTier(fees, basketTotal);
  if (tier) {
    items.push({
      feeType: FeeType.SmallOrderFee,
      name: fees.smallOrderFee.name,
      amount: tier.fee,
      posItemId: tier.posItemId,
      enableToolTip: true,
    });
  }
  return items;
}

function findSmallOrderTier({ smallOrderFee }: DeliveryFees, basketTotal: number) {
  const { applySmallOrderFee, tierOne, tierTwo } = smallOrderFee;
  if (!applySmallOrderFee) return undefined;
  const total = roundMoney(basketTotal);
  return [tierOne, tierTwo].find(({ maxValue }) => total <= roundMoney(maxValue));
}

/** The sum of a basket's fees, to the penny. */
export function calculateDeliveryFees(
  fees: DeliveryFees,
  basketTotal: number,
  shippingDiscount = 0,
): number {
  const items = getDeliveryFeeItems(fees, basketTotal, { value: shippingDiscount });
  return roundMoney(items.reduce((sum, { amount }) => sum + amount, 0));
}
