import { matchLineToMenu } from '#/basket/lines/matchLineToMenu';
import type { MenuProduct } from '#/menu/menuTypes';
import type { BasketItemConfig, MenuLevel } from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import { getSoldLevels } from '#/menu/product/customisation';
import { MenuItem } from '#/menu/product/MenuItem';
import { ModifierOption } from '#/menu/product/ModifierOption';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getQuantity } from '#/orders/orderItems';
import type { OrderLine, OrderLineModifier } from '#/orders/orderRecords';

/** A past order's line for the basket, with its components and changes; none if not on the menu. */
export function toOrderedLine(line: OrderLine, menu: MenuProduct[]) {
  const product = getProductByPosItemId(menu, line.posItemId);
  if (!product) return undefined;
  const item = new MenuItem(product);
  return matchLineToMenu({ item, config: getOrderedConfig(line, item) }, product);
}

/** A line's choices. Orders tell components by `posItemId`, changes by name, and no menu keys. */
function getOrderedConfig(line: OrderLine, item: MenuItem): BasketItemConfig {
  const components = line.components ?? [];
  const level = findLevel(
    item,
    components.map(({ posItemId }) => String(posItemId)),
  );
  const config: BasketItemConfig = {
    price: item.getDefaultListPrice(level) || 0,
    level,
    components: {},
    modifiers: { groups: new Map(), options: new Map([['', toOptions(line.modifiers)]]) },
    quantity: getQuantity(line),
  };
  components.forEach(({ name, posItemId, modifiers }, index) => {
    const componentKey = `component-${index}`;
    config.components[componentKey] = toComponentOption(name, String(posItemId), componentKey);
    config.modifiers.options.set(componentKey, toOptions(modifiers, componentKey));
  });
  return config;
}

function toComponentOption(name: string, posItemId: string, componentKey: string): ComponentOption {
  return {
    name,
    singleItemObjectKey: '',
    price: false,
    posItemId,
    componentItemObjectKey: '',
    componentItemGroupObjectKey: componentKey,
    hasModifiers: false,
    componentModifiers: { modifierGroupObjectKey: componentKey },
    configurable: false,
    isValid: true,
  };
}

/** An order doesn't tell what an added modifier cost. */
class OrderedModifier extends ModifierOption {
  override readonly price = Number.NaN;
}

function toOptions(modifiers: OrderLineModifier[] = [], componentKey?: string) {
  const options = modifiers.map(({ name, posItemId = '', quantity }) => {
    const isAdded = Number(quantity) > 0;
    const ingredient = { modifierObjectKey: name, name, posItemId, price: 0 };
    const unchanged = new OrderedModifier(
      { ...ingredient, quantity: isAdded ? 0 : 1 },
      componentKey,
    );
    return unchanged.withQuantity(isAdded ? 1 : 0);
  });
  return new Map(options.map((option) => [option.modifierObjectKey, option]));
}

/** The level of a meal, which orders don't tell: the first that has the most of its components. */
function findLevel(item: MenuItem, componentIds: string[]): MenuLevel {
  const countComponents = (level: number) => {
    const choices = [...(item.components?.options.values() ?? [])].flatMap(
      (byLevel) => byLevel.get(level) ?? [],
    );
    return componentIds.filter((id) => choices.some(({ posItemId }) => posItemId === id)).length;
  };
  const levels = [...getSoldLevels(item).keys()].sort(
    (a, b) => countComponents(b) - countComponents(a) || a - b,
  );
  return (levels[0] ?? 1) as MenuLevel;
}
