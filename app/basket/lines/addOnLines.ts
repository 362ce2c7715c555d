import type {
  BasketItemEntry,
  BasketItems,
  BasketMenuItem,
  UnitsByParent,
} from '#/basket/basketTypes';
import { findLine, putLine } from '#/basket/lines/basketLines';
import type { BasketItemConfig } from '#/menu/product/BasketItemConfig';

/** Adds an add-on to the line that its `parentId` names, joining the same add-on of that line. */
export function putAddOn(
  items: BasketItems,
  basketItemKey: string,
  { item, config }: BasketItemEntry,
): BasketItems {
  const parentKey = String(item.parentId);
  if (!findLine(items, parentKey)) {
    // Add-ons are shown below their line: without one, the customer would pay for this one unseen.
    return putLine(items, basketItemKey, {
      item: item.copyWith({ parentId: null }),
      config: { ...config, isAddOn: false },
    });
  }

  const choices = describeChoices(config);
  for (const [key, line] of items.get(item.posItemId) ?? []) {
    const units = line.item.parent?.[parentKey];
    if (units === undefined || describeChoices(line.config) !== choices) continue;
    const parent = { ...line.item.parent, [parentKey]: units + config.quantity };
    return putLine(items, key, withParents(line, parent));
  }
  const parent = { [parentKey]: config.quantity };
  return putLine(items, basketItemKey, withParents({ item, config }, parent));
}

/** The line with another item and configuration; an add-on still belongs to the same lines. */
export function replaceInLine(
  line: BasketItemEntry,
  item: BasketMenuItem,
  config: BasketItemConfig,
): BasketItemEntry {
  const parent = item.parent ?? line.item.parent;
  if (!parent) return { ...line, item, config };

  const [parentKey, ...others] = Object.keys(parent);
  const linked = { ...line, item: item.copyWith({ parentId: line.item.parentId }), config };
  return withParents(linked, others.length > 0 ? parent : { [parentKey]: config.quantity });
}

/** What is left of a line once its parent has gone: an add-on keeps the units of other parents. */
export function removeParent(
  line: BasketItemEntry,
  removedKey: string,
): BasketItemEntry | undefined {
  const { parent } = line.item;
  if (parent?.[removedKey] === undefined) return line;

  const others = Object.entries(parent).filter(([parentKey]) => parentKey !== removedKey);
  if (others.length === 0) return undefined;
  const [[parentId]] = others;
  const linked = { ...line, item: line.item.copyWith({ parentId }) };
  return withParents(linked, Object.fromEntries(others));
}

function withParents(line: BasketItemEntry, parent: UnitsByParent): BasketItemEntry {
  const quantity = Object.values(parent).reduce((sum, units) => sum + units, 0);
  return { ...line, item: line.item.copyWith({ parent }), config: { ...line.config, quantity } };
}

/** A text that is the same for all lines of a product with equal choices and prices. */
function describeChoices({ price, level, components, modifiers }: BasketItemConfig): string {
  const choices = Object.values(components).map((option) => option.componentItemObjectKey);
  const changes = [...modifiers.options].flatMap(([groupKey, group]) =>
    [...group.values()]
      .filter((option) => option.quantityModified())
      .map(({ modifierObjectKey, quantity }) => [groupKey, modifierObjectKey, quantity.current]),
  );
  return JSON.stringify([price, level, choices, changes]);
}
