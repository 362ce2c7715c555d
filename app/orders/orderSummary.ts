import type { VexaDeliveryFees } from '#/core/config/configValues';
import { EnvUtils } from '#/core/config/EnvUtils';
import { pictureUri } from '#/core/platform/pictures';
import { localizeString } from '#/core/texts/localizeString';
import { toDateTime } from '#/core/utils/dateTime';
import { displayPrice } from '#/core/utils/displayPrice';
import { images } from '#/core/utils/images';
import { getProductByPosItemId } from '#/menu/activeMenu';
import type { MenuProduct } from '#/menu/menuTypes';
import { calculateProductTotal, filteredOrderItems, getUnitPrice } from '#/orders/orderItems';
import type { OrderLine, OrderModifier, RecentOrderSummary } from '#/orders/orderRecords';

/** What it takes to make an order ready to show. */
export type SummaryContext = {
  formatPrice: (amount: string | number | undefined, countryCode: string) => string;
  /** Of the menu that is on sale now, for the pictures. */
  products: MenuProduct[];
  fees: Partial<VexaDeliveryFees>;
};

type ChargeDetail = { description: string; value: string };

function getServiceTypeIcon(serviceType = ''): string {
  const configured = (name: string) => EnvUtils.getEnvParamOrThrow(`serviceType.${name}`);
  const icons = new Map([
    ['TakeAway', 'takeaway'],
    ['Drivethru', 'driveThru'],
    ['Dinein', 'dineIn'],
    ['Table', 'tableService'],
    [configured('tableService'), 'tableService'],
    [configured('takeAway'), 'takeaway'],
    [configured('dineIn'), 'dineIn'],
  ]);
  return icons.get(serviceType) ?? 'takeaway';
}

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
  const discount = Number(payment.discountedPrice)
    ? `-${context.formatPrice(payment.discountedPrice ?? 0, countryCode)}`
    : undefined;
  const { orderItems, feeItems } = filteredOrderItems(order.items, context.fees);

  return {
    ...order,
    date: toDateTime(order.createdAt).toRelative() ?? '',
    cancelled: order.status === 'Cancelled',
    total,
    items: [...orderItems]
      .sort((a, b) => getUnitPrice(b) - getUnitPrice(a))
      .map((line) => mapToOrderSummaryItem(line, countryCode, context)),
    chargeDetails: createRecentOrderChargeDetails(
      total,
      orderItems,
      feeItems,
      countryCode,
      discount,
    ),
    paymentDetails: [{ description: describePayment(order) }],
    serviceTypeIcon: getServiceTypeIcon(order.serviceType),
    restaurant: { name: restaurantName },
    storeName: restaurantName,
  };
}

/** The rows under an order; the sub-total only shows where fees come on top of it. */
export function createRecentOrderChargeDetails(
  total: string,
  orderItems: OrderLine[],
  feeItems: OrderLine[],
  countryCode: string,
  discount?: string,
): ChargeDetail[] {
  const row = (description: string, amount: string | number | undefined): ChargeDetail => ({
    description,
    value: displayPrice(amount, { countryCode, allowSmallSymbol: false }),
  });
  const rows: ChargeDetail[] = [];

  if (feeItems.length > 0) {
    const subTotal = calculateProductTotal(orderItems);
    rows.push(row(localizeString('checkoutVexaDelivery.orderSubTotal'), subTotal));
    rows.push(...feeItems.map(({ name, price }) => row(name, price)));
  }
  if (discount) {
    rows.push({ description: localizeString('recents.discountedPrice'), value: discount });
  }
  rows.push({ description: localizeString('recents.OrderTotal'), value: total });
  return rows;
}

export function mapToOrderSummaryItem(
  line: OrderLine,
  countryCode: string,
  { formatPrice, products }: SummaryContext,
): OrderLine {
  return {
    ...line,
    price: formatPrice(line.price, countryCode),
    imagePath:
      line.imagePath ||
      getProductByPosItemId(products, line.posItemId)?.imagePath ||
      pictureUri(images.productPlaceholder),
    ingredients: describeIngredients(line),
  };
}

/** A text for each part of a meal; any other product has one, of its changes alone. */
function describeIngredients({ type, components, modifiers }: OrderLine): string[] {
  if (type?.toLowerCase() !== 'meal') return [describeChanges(modifiers)];
  return [...(components ?? [])]
    .reverse()
    .map((component) => `${component.name}${describeChanges(component.modifiers)}`);
}

function describeChanges(modifiers: OrderModifier[] | undefined): string {
  if (!modifiers?.length) return '';
  return ` (${getIngredientsFromModifiers(modifiers).join(', ')})`;
}

export function getIngredientsFromModifiers(modifiers: OrderModifier[]): string[] {
  return modifiers.map(({ name, quantity }) => {
    const change = quantity === '0' ? 'modifierRemove' : 'modifierAdd';
    return `${localizeString(`orderDetail.${change}`)} ${name}`;
  });
}
