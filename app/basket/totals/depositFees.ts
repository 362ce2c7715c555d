import type { OrderComponent, OrderLineItem } from '#/basket/lines/orderLines';
import type { MenuId, MenuProduct } from '#/menu/menuTypes';
import { parsePrice } from '#/menu/product/parsePrice';

/** The fee that goes with each product in a returnable container, by the product's object key. */
type DepositFees = ReadonlyMap<string, MenuProduct>;

/**
 * Only a fee with components of its own sets the optional fields; plain products of a menu don't.
 */
type FeeProduct = MenuProduct & Partial<Pick<OrderLineItem, 'modifiers' | 'components' | 'level'>>;

/** All deposits of one kind as a line of an order. */
export type DrsFeeLine = Pick<
  FeeProduct,
  | 'posItemId'
  | 'productId'
  | 'name'
  | 'categoryId'
  | 'type'
  | 'price'
  | 'modifiers'
  | 'components'
  | 'level'
> & { quantity: number; isOffer: false; isReward: false };

/** What a line of a collect or delivery order tells about its containers. */
export type LineWithDeposits = Pick<OrderLineItem, 'type' | 'posItemId' | 'quantity'> & {
  productId?: MenuId | null;
  components?: Pick<OrderComponent, 'posItemId'>[] | null;
};

/** One table for each menu: every row of the basket asks for its deposit. */
const tables = new WeakMap<MenuProduct[], DepositFees>();

export function getDepositFees(menu: MenuProduct[]): DepositFees {
  const known = tables.get(menu);
  if (known) return known;

  const products = new Map(menu.map((product) => [String(product.posItemId), product]));
  const fees = new Map<string, MenuProduct>();
  for (const { objectKey, drsPosItemId } of menu) {
    const fee = drsPosItemId && products.get(String(drsPosItemId));
    if (fee) fees.set(objectKey, fee);
  }
  tables.set(menu, fees);
  return fees;
}

export function getDeposit(fees: DepositFees, objectKey: string): number {
  return parsePrice(fees.get(objectKey)?.price) ?? 0;
}

/** The lines, followed by one for each kind of deposit that they owe. */
export function addFeeLines<Line extends LineWithDeposits>(
  lines: Line[],
  menu: MenuProduct[],
): (Line | DrsFeeLine)[] {
  const fees = getDepositFees(menu);
  const quantities = new Map<MenuProduct, number>();
  for (const line of lines) {
    // A meal pays the deposits of its components, and none of its own.
    const containers = line.type === 'Meal' ? (line.components ?? []) : [line];
    for (const container of containers) {
      const fee = fees.get(findSingleProduct(menu, container)?.objectKey ?? '');
      if (fee) quantities.set(fee, (quantities.get(fee) ?? 0) + line.quantity);
    }
  }
  return [...lines, ...[...quantities].map(toFeeLine)];
}

function findSingleProduct(
  menu: MenuProduct[],
  { posItemId, productId }: { posItemId: MenuId | null; productId?: MenuId | null },
): MenuProduct | undefined {
  const singles = menu.filter(({ type }) => type !== 'Meal');
  const ofTill = singles.find((product) => String(product.posItemId) === String(posItemId));
  if (productId == null || ofTill?.productId === productId) return ofTill;
  // A promotion orders its units under a `posItemId` of its own, but the bottle is the same.
  return singles.find((product) => product.productId === productId) ?? ofTill;
}

function toFeeLine([fee, quantity]: [FeeProduct, number]): DrsFeeLine {
  const { posItemId, productId, name, categoryId, type, price } = fee;
  const { modifiers, components, level } = fee;
  return {
    posItemId,
    productId,
    name,
    categoryId,
    type,
    price,
    modifiers,
    components,
    level,
    quantity,
    isOffer: false,
    isReward: false,
  };
}
