import type { VexaDeliveryFees } from '#/core/config/configValues';
import { parseJson } from '#/core/utils/parseJson';
import { roundMoney } from '#/core/utils/roundMoney';
import type { OrderLine } from '#/orders/orderRecords';

/** Till item ids of the fee lines of each distance; none when the setting can't be read. */
function getDistanceFeeIds(distanceBased: string | undefined): unknown[] {
  const rows = parseJson(distanceBased ?? '[]');
  return Array.isArray(rows) ? rows.filter(Array.isArray).map((row) => row[3]) : [];
}

/** Tells the lines of the delivery fees, in the order in which they are shown, from the products. */
export function filteredOrderItems(
  lines: OrderLine[] | null | undefined,
  { deliveryFee, serviceCharge, smallOrderFee }: Partial<VexaDeliveryFees>,
): { feeItems: OrderLine[]; orderItems: OrderLine[] } {
  const all = lines ?? [];
  // A set, since a distance may go by the same item as the plain delivery fee.
  const feeIds = new Set<unknown>([
    deliveryFee?.posItemId,
    ...getDistanceFeeIds(deliveryFee?.distanceBased),
    serviceCharge?.posItemId,
    smallOrderFee?.tierOne?.posItemId,
    smallOrderFee?.tierTwo?.posItemId,
  ]);
  feeIds.delete(undefined);

  return {
    feeItems: [...feeIds].flatMap((id) => all.filter(({ posItemId }) => posItemId === id)),
    orderItems: all.filter(({ posItemId }) => !feeIds.has(posItemId)),
  };
}

/** The price of one unit as a number; only for lines that aren't made ready to show yet. */
export function getUnitPrice({ price }: OrderLine): number {
  return Number.parseFloat(String(price)) || 0;
}

/** Orders hold their quantities as texts, the basket as numbers; one that can't be read counts 0. */
export function getQuantity({ quantity }: Pick<OrderLine, 'quantity'>): number {
  return Number.parseInt(String(quantity), 10) || 0;
}

export function calculateProductTotal(lines: OrderLine[]): number {
  const total = lines.reduce((sum, line) => sum + getUnitPrice(line) * getQuantity(line), 0);
  return roundMoney(total);
}
