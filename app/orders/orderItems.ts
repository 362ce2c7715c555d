import type { VexaDeliveryFees } from '#/core/config/configValues';
import { roundMoney } from '#/core/market/roundMoney';
import { parseJson } from '#/core/records/parseJson';
import { localizeString } from '#/core/texts/localizeString';
import type { DiscountRule } from '#/discounts/discountTypes';
import type { MenuProduct } from '#/menu/menuTypes';
import type { OrderLine } from '#/orders/orderRecords';

/** What it takes to find the charges among the lines of an order, by their `posItemId`. */
export type ChargeSources = {
  fees: Partial<VexaDeliveryFees>;
  discountRules?: DiscountRule[];
  bagTaxPosItemIds: number[];
  foundationPosItemId: number;
  /** The products of all menus on the phone, whose drinks name their deposits. */
  products: MenuProduct[];
};

/** A row of the bill beside the products. */
export type OrderCharge = { name: string; amount: number };

type TillId = string | number | null | undefined;

/** The `posItemId` of the delivery fee for each distance; none when the setting can't be read. */
function getDistanceFeeIds(distanceBased: string | undefined): TillId[] {
  const rows = parseJson(distanceBased ?? '[]');
  return Array.isArray(rows) ? rows.filter(Array.isArray).map((row) => row[3]) : [];
}

/** Separates an order's products from its charges, which come in the order of the checkout. */
export function filteredOrderItems(
  lines: OrderLine[] | null | undefined,
  { fees, discountRules = [], bagTaxPosItemIds, foundationPosItemId, products }: ChargeSources,
): { charges: OrderCharge[]; orderItems: OrderLine[] } {
  const { deliveryFee, serviceCharge, smallOrderFee } = fees;
  let orderItems = lines ?? [];
  const charges: OrderCharge[] = [];

  /** Moves these lines from the products into one row of charges. */
  function charge(isCharge: (line: OrderLine) => boolean, name?: string) {
    const charged = orderItems.filter(isCharge);
    if (charged.length === 0) return;
    orderItems = orderItems.filter((line) => !charged.includes(line));
    charges.push({ name: name ?? charged[0].name, amount: calculateProductTotal(charged) });
  }
  const isAmong = (ids: TillId[]) => {
    const known = new Set(ids.flatMap((id) => (id == null ? [] : String(id))));
    return ({ posItemId }: OrderLine) => known.has(String(posItemId));
  };

  const isDeliveryFee = isAmong([
    deliveryFee?.posItemId,
    ...getDistanceFeeIds(deliveryFee?.distanceBased),
    ...discountRules
      .filter(({ discountType }) => discountType === 'SHIPPING')
      .map(({ posItemId }) => posItemId),
  ]);
  // By name as well, since the rule of a discounted delivery may have ended.
  const deliveryName = localizeString('checkoutVexaDelivery.deliveryFee');
  charge((line) => isDeliveryFee(line) || line.name === deliveryName);
  charge(isAmong([serviceCharge?.posItemId]));
  charge(isAmong([smallOrderFee?.tierOne?.posItemId, smallOrderFee?.tierTwo?.posItemId]));
  charge(isAmong(bagTaxPosItemIds), localizeString('basket.bagChargeHeader'));
  charge(isAmong([foundationPosItemId]));
  const isDeposit = isAmong(products.map(({ drsPosItemId }) => drsPosItemId));
  // By name as well, since the menu that lists the deposits may not be on the phone.
  charge((line) => isDeposit(line) || /\bdeposit\b/i.test(line.name), localizeString('drs.name'));
  return { charges, orderItems };
}

/** The price of one unit as a number; only for lines whose price isn't a display text yet. */
export function getUnitPrice({ price }: OrderLine): number {
  return Number.parseFloat(String(price)) || 0;
}

/** Orders hold quantities as texts, the basket as numbers; one that can't be read counts 0. */
export function getQuantity({ quantity }: Pick<OrderLine, 'quantity'>): number {
  return Number.parseInt(String(quantity), 10) || 0;
}

/** The price of the whole line; like `getUnitPrice`, not for display texts. */
export const getLinePrice = (line: OrderLine) => getUnitPrice(line) * getQuantity(line);

export function calculateProductTotal(lines: OrderLine[]): number {
  return roundMoney(lines.reduce((sum, line) => sum + getLinePrice(line), 0));
}
