import { displayPrice } from '#/core/market/displayPrice';
import { localizeString } from '#/core/texts/localizeString';
import { toDateTime } from '#/core/time/dateTime';
import { getProductByPosItemId } from '#/menu/productLookup';
import {
  calculateProductTotal,
  filteredOrderItems,
  getLinePrice,
  getUnitPrice,
} from '#/orders/orderItems';
import type { ChargeSources, OrderCharge } from '#/orders/orderItems';
import type { OrderLine, OrderLineModifier, RecentOrderSummary } from '#/orders/orderRecords';

/** What it takes to make an order ready to show. */
type SummaryContext = ChargeSources & {
  formatPrice: (amount: string | number | undefined, countryCode: string) => string;
};

type ChargeDetail = { description: string; value: string };

function describePayment({ status, payment }: RecentOrderSummary): string {
  if (status === 'Cancelled') return localizeString('recents.orderCancelled');
  if (status === 'Draft') return localizeString('recents.orderDraft');
  return payment.method ?? '';
}

/** An order as the screens show it; dates and texts are those of this moment. */
export function mapToOrderSummary(
  order: RecentOrderSummary,
  context: SummaryContext,
): RecentOrderSummary {
  const { countryCode, payment, restaurantName } = order;
  const total = context.formatPrice(payment.total, countryCode);
  const { orderItems, charges } = filteredOrderItems(order.items, context);

  return {
    ...order,
    date: toDateTime(order.createdAt).toRelative() ?? '',
    cancelled: order.status === 'Cancelled',
    total,
    items: [...orderItems]
      .sort((a, b) => getUnitPrice(b) - getUnitPrice(a))
      .map((line) => mapToOrderSummaryItem(line, countryCode, context)),
    chargeDetails: createRecentOrderChargeDetails(order, total, orderItems, charges),
    paymentDetails: [{ description: describePayment(order) }],
    restaurant: { name: restaurantName },
    storeName: restaurantName,
  };
}

/** The rows under an order, as the checkout had them; without charges the total stands alone. */
export function createRecentOrderChargeDetails(
  { countryCode, payment }: Pick<RecentOrderSummary, 'countryCode' | 'payment'>,
  total: string,
  orderItems: OrderLine[],
  charges: OrderCharge[],
): ChargeDetail[] {
  const row = (description: string, amount: number): ChargeDetail => ({
    description,
    value: displayPrice(amount, { countryCode, allowSmallSymbol: false }),
  });
  const rows = charges.map(({ name, amount }) => row(name, amount));
  const discount = Number(payment.discountedPrice);
  if (discount) rows.unshift(row(localizeString('recents.discountedPrice'), -discount));
  if (rows.length > 0) {
    const subTotal = calculateProductTotal(orderItems);
    rows.unshift(row(localizeString('checkoutVexaDelivery.orderSubTotal'), subTotal));
  }
  return [...rows, { description: localizeString('recents.OrderTotal'), value: total }];
}

export function mapToOrderSummaryItem(
  line: OrderLine,
  countryCode: string,
  { formatPrice, products }: SummaryContext,
): OrderLine {
  return {
    ...line,
    price: formatPrice(getLinePrice(line), countryCode),
    imagePath: line.imagePath || getProductByPosItemId(products, line.posItemId)?.imagePath,
    ingredients: describeIngredients(line),
  };
}

/** One text for each component of a meal; any other product has a single text, of its changes. */
function describeIngredients({ type, components, modifiers }: OrderLine): string[] {
  if (String(type).toLowerCase() !== 'meal') return [describeChanges(modifiers)];
  return [...(components ?? [])]
    .reverse()
    .map((component) => `${component.name}${describeChanges(component.modifiers)}`);
}

function describeChanges(modifiers: OrderLineModifier[] | undefined): string {
  if (!modifiers?.length) return '';
  return ` (${getIngredientsFromModifiers(modifiers).join(', ')})`;
}

export function getIngredientsFromModifiers(modifiers: OrderLineModifier[]): string[] {
  return modifiers.map(({ name, quantity }) => {
    const change = quantity === '0' ? 'modifierRemove' : 'modifierAdd';
    return `${localizeString(`orderDetail.${change}`)} ${name}`;
  });
}
