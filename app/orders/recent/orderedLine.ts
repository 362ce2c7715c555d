import { putOnMenu } from '#/basket/lines/lineOnMenu';
import type { MenuProduct } from '#/menu/menuTypes';
import type { BasketItemConfig, MenuLevel } from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import { getSizes } from '#/menu/product/customisation';
import { MenuItem } from '#/menu/product/MenuItem';
import { ModifierOption } from '#/menu/product/ModifierOption';
import { getQuantity } from '#/orders/orderItems';
import type { OrderLine, OrderModifier } from '#/orders/orderRecords';
import { getProductByPosItemId } from '#/orderState/activeMenu';

/** A past order's line for the basket, with its components and changes; none if not on the menu. */
export function toOrderedLine(line: OrderLine, menu: MenuProduct[]) {
  const product = getProductByPosItemId(menu, line.posItemId);
  if (!product) return undefined;
  const item = new MenuItem(product);
  return putOnMenu({ item, config: getOrderedConfig(line, item) }, product);
}

/** A line's choices. Orders tell components by `posItemId`, changes by name, and no menu keys. */
function getOrderedConfig(line: OrderLine, item: MenuItem): BasketItemConfig {
  const parts = line.components ?? [];
  const level = findLevel(
    item,
    parts.map(({ posItemId }) => String(posItemId)),
  );
  const config: BasketItemConfig = {
    price: item.getDefaultListPrice(level) || 0,
    level,
    components: {},
    modifiers: { groups: new Map(), options: new Map([['', toOptions(line.modifiers)]]) },
    quantity: getQuantity(line),
  };
  parts.forEach(({ name, posItemId, modifiers }, index) => {
    const partKey = `part-${index}`;
    config.components[partKey] = toComponentOption(name, String(posItemId), partKey);
    config.modifiers.options.set(partKey, toOptions(modifiers, partKey));
  });
  return config;
}

function toComponentOption(name: string, posItemId: string, partKey: string): ComponentOption {
  return {
    name,
    singleItemObjectKey: '',
    price: false,
    posItemId,
    componentItemObjectKey: '',
    componentItemGroupObjectKey: partKey,
    hasModifiers: false,
    componentModifiers: { modifierGroupObjectKey: partKey },
    configurable: false,
    isValid: true,
  };
}

/** An order doesn't tell what an added modifier cost. */
class OrderedModifier extends ModifierOption {
  override readonly price = Number.NaN;
}

function toOptions(modifiers: OrderModifier[] = [], partKey?: string) {
  const options = modifiers.map(({ name, posItemId = '', quantity }) => {
    const isAdded = Number(quantity) > 0;
    const ingredient = { modifierObjectKey: name, name, posItemId, price: 0 };
    const unchanged = new OrderedModifier({ ...ingredient, quantity: isAdded ? 0 : 1 }, partKey);
    return unchanged.withQuantity(isAdded ? 1 : 0);
  });
  return new Map(options.map((option) => [option.modifierObjectKey, option]));
}

/** The level of a meal, which orders don't tell: the first that has the most of its components. */
function findLevel(item: MenuItem, partIds: string[]): MenuLevel {
  const countParts = (level: number) => {
    const choices = [...(item.components?.options.values() ?? [])].flatMap(
      (part) => part.get(level) ?? [],
    );
    return partIds.filter((id) => choices.some(({ posItemId }) => posItemId === id)).length;
  };
  const levels = [...getSizes(item).keys()].toSorted(
    (a, b) => countParts(b) - countParts(a) || a - b,
  );
  return (levels[0] ?? 1) as MenuLevel;
}
