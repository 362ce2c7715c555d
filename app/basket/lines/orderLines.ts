import { basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem, BasketState, PromotionMeta } from '#/basket/basketTypes';
import { getCategoryId } from '#/basket/lines/basketLines';
import { store } from '#/core/globalStore/store';
import { roundMoney } from '#/core/market/roundMoney';
import type { MenuId } from '#/menu/menuTypes';
import { listOptions } from '#/menu/product/modifierGroups';
import type { ModifierOption } from '#/menu/product/ModifierOption';

export type OrderModifier = { posItemId: MenuId; price: number; quantity: number; name: string };

export type OrderComponent = {
  /** Null for a product that is not on the menu, as is its `posItemId`. */
  name: string | null;
  posItemId: MenuId | null;
  price: number;
  modifiers: OrderModifier[];
};

/** Units of each add-on by its `posItemId`. */
type AddOns = Record<string, number>;

/** One line of an order as the till needs it. */
export type OrderLineItem = {
  type: string;
  name: string;
  isOffer: boolean;
  isReward: boolean;
  /** On discounted units the promotion's own number, which is a text. */
  posItemId: MenuId;
  posPromoId?: MenuId | null;
  /** On an add-on, the basket key of the line that it belongs to. */
  parentId: MenuId | null;
  /** Of one unit. */
  price: number;
  quantity: number;
  /** Only what the customer changed. */
  modifiers: OrderModifier[];
  components: OrderComponent[];
  level: number;
  productId: MenuId | null;
  categoryId?: number;
  /** The add-ons of the line; they are lines of their own as well. */
  addons?: AddOns;
};

/** The basket as order lines; that of the global store unless another is given. */
export function convertBasketToOrder(
  state: { Basket: BasketState } = store.getState(),
): OrderLineItem[] {
  // Without a `substitutePosItemId`, the till takes the money off by the rule that the order names.
  return toOrderLines(state, (_, { substitutePosItemId }) => substitutePosItemId);
}

/** The basket as lines of a delivery order. It names no rules, so prices include all promotions. */
export function convertBasketToDelivery(state: { Basket: BasketState }): OrderLineItem[] {
  return toOrderLines(
    state,
    ({ posItemId }, { substitutePosItemId }) => substitutePosItemId ?? posItemId,
  );
}

function toOrderLines(
  state: { Basket: BasketState },
  findDiscountedId: (line: OrderLineItem, promotion: PromotionMeta) => MenuId | undefined,
): OrderLineItem[] {
  const lines = basketSelectors.getBasketItems(state);
  const addOns = findAddOns(lines);
  return lines.flatMap((basketItem) => {
    const line = toOrderLine(basketItem, addOns.get(basketItem.basketItemKey));
    const { promotionMeta } = basketItem;
    const discountedId = promotionMeta && findDiscountedId(line, promotionMeta);
    return discountedId ? splitByPromotion(line, promotionMeta, discountedId) : [line];
  });
}

/** The add-ons of every line that has some, by the line's key. */
function findAddOns(lines: KeyedBasketItem[]): Map<string, AddOns> {
  const addOns = new Map<string, AddOns>();
  for (const { item } of lines) {
    for (const [parentKey, units] of Object.entries(item.parent ?? {})) {
      const ofParent = addOns.get(parentKey) ?? {};
      const { [item.posItemId]: others = 0 } = ofParent;
      addOns.set(parentKey, { ...ofParent, [item.posItemId]: others + units });
    }
  }
  return addOns;
}

function toOrderLine(line: KeyedBasketItem, addons: AddOns | undefined): OrderLineItem {
  const { item, config } = line;
  const changes = listOptions(config.modifiers.options).filter((option) =>
    option.quantityModified(),
  );
  return {
    type: item.type,
    name: item.name,
    isOffer: item.isOffer,
    isReward: item.isReward,
    posItemId: item.posItemId,
    posPromoId: item.posPromoId,
    parentId: item.parentId,
    price: config.price,
    quantity: config.quantity,
    modifiers: changes.filter((option) => !option.belongsToComponent()).map(toOrderModifier),
    components: Object.values(config.components).map((component) => ({
      name: component.name,
      posItemId: component.posItemId,
      price: component.price || 0,
      modifiers: changes
        .filter((option) => option.componentGroupKey === component.componentItemGroupObjectKey)
        .map(toOrderModifier),
    })),
    level: config.level,
    productId: item.productId,
    categoryId: getCategoryId(line),
    ...(addons && { addons }),
  };
}

function toOrderModifier({ posItemId, price, quantity, name }: ModifierOption): OrderModifier {
  return { posItemId, price, quantity: quantity.current, name };
}

/** Puts discounted units under a `posItemId` of their own, before those at full price. */
function splitByPromotion(
  line: OrderLineItem,
  { discountedQuantity, discountedItemPrice }: PromotionMeta,
  posItemId: MenuId,
): OrderLineItem[] {
  const discounted: OrderLineItem = {
    ...line,
    posItemId,
    price: roundMoney(discountedItemPrice, 4),
    components: line.components.map((component) =>
      String(component.posItemId) === String(line.posItemId)
        ? { ...component, posItemId: String(posItemId) }
        : component,
    ),
  };
  if (line.quantity <= discountedQuantity) return [discounted];

  const { addons: _, ...withoutAddOns } = discounted;
  return [
    { ...withoutAddOns, quantity: discountedQuantity },
    { ...line, quantity: line.quantity - discountedQuantity },
  ];
}
