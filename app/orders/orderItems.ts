import type { VexaDeliveryFees } from '#/core/config/configValues';
import { roundMoney } from '#/core/market/roundMoney';
import { parseJson } from '#/core/records/parseJson';
import { localizeString } from '#/core/texts/localizeString';
import type { DiscountRule } from '#/discounts/discountTypes';
import type { MenuProduct } from '#/menu/menuTypes';
import type { OrderLine } from '#/orders/orderRecords';

/** What tells by their till ids which lines of an order aren't products. */
export type ChargeSources = {
  fees: Partial<VexaDeliveryFees>;
  discountRules?: DiscountRule[];
  bagTaxPosItemIds: number[];
  foundationPosItemId: number;
  /** Of the menus at hand, whose drinks name their deposits. */
  products: MenuProduct[];
};

/** A row of the bill beside the products. */
export type OrderCharge = { name: string; amount: number };

type TillId = string | number | null | undefined;

/** Till item ids of the fee lines of each distance; none when the setting can't be read. */
function getDistanceFeeIds(distanceBased: string | undefined): TillId[] {
  const rows = parseJson(distanceBased ?? '[]');
  return Array.isArray(rows) ? rows.filter(Array.isArray).map((row) => row[3]) : [];
}

/** Tells the products of an order from all else that it charges for, in the order of the checkout. */
export function filteredOrderItems(
  lines: OrderLine[] | null | undefined,
  { fees, discountRules = [], bagTaxPosItemIds, foundationPosItemId, products }: ChargeSources,
): { charges: OrderCharge[]; orderItems: OrderLine[] } {
  const { deliveryFee, serviceCharge, smallOrderFee } = fees;
  let orderItems = lines ?? [];
  const charges: OrderCharge[] = [];

  /** Takes the lines out of the products and makes one row of them. */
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

  const isDelivery = isAmong([
    deliveryFee?.posItemId,
    ...getDistanceFeeIds(deliveryFee?.distanceBased),
    ...discountRules
      .filter(({ discountType }) => discountType === 'SHIPPING')
      .map(({ posItemId }) => posItemId),
  ]);
  // The rule behind a cheaper delivery may have ended since.
  const deliveryName = localizeString('checkoutVexaDelivery.deliveryFee');
  charge((line) => isDelivery(line) || line.name === deliveryName);
  charge(isAmong([serviceCharge?.posItemId]));
  charge(isAmong([smallOrderFee?.tierOne?.posItemId, smallOrderFee?.tierTwo?.posItemId]));
  charge(isAmong(bagTaxPosItemIds), localizeString('basket.bagChargeHeader'));
  charge(isAmong([foundationPosItemId]));
  const isDeposit = isAmong(products.map(({ drsPosItemId }) => drsPosItemId));
  // There may be no menu at hand to name them, and no food is called a deposit.
  charge((line) => isDeposit(line) || /\bdeposit\b/i.test(line.name), localizeString('drs.name'));
  return { charges, orderItems };
}

/** The price of one unit as a number; only for lines that aren't made ready to show yet. */
export function getUnitPrice({ price }: OrderLine): number {
  return Number.parseFloat(String(price)) || 0;
}

/** Orders hold their quantities as texts, the basket as numbers; one that can't be read counts 0. */
export function getQuantity({ quantity }: Pick<OrderLine, 'quantity'>): number {
  return Number.parseInt(String(quantity), 10) || 0;
}

/** What a line comes to, of which the same goes. */
export const getLinePrice = (line: OrderLine) => getUnitPrice(line) * getQuantity(line);

export function calculateProductTotal(lines: OrderLine[]): number {
  return roundMoney(lines.reduce((sum, line) => sum + getLinePrice(line), 0));
}
