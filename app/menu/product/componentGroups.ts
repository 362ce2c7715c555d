import type {
  MenuFileComponentItem,
  MenuFileMealComponent,
  MenuFileModifierGroup,
} from '#/menu/menuTypes';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import { parsePrice } from '#/menu/product/parsePrice';
import type { ProductsByKey } from '#/menu/productLookup';

/** The components of a meal by key. */
export type ComponentGroups = {
  /** Names, in the order of the menu. */
  groups: Map<string, string>;
  /** Choices by level, in the order of the menu. */
  options: Map<string, Map<number, ComponentOption[]>>;
  /** The modifier groups of all choices; a product that is on offer twice has its groups twice. */
  componentModifiers: MenuFileModifierGroup[];
};

export function buildComponentGroups(
  mealComponents: MenuFileMealComponent[],
  products: ProductsByKey | undefined,
): ComponentGroups {
  const built: ComponentGroups = { groups: new Map(), options: new Map(), componentModifiers: [] };
  for (const component of mealComponents) {
    built.groups.set(component.objectKey, component.name);
    const options = buildOptions(component, built.componentModifiers, products);
    built.options.set(component.objectKey, options);
  }
  return built;
}

/** The choices by level; adds the modifier groups of their products to `allModifiers`. */
function buildOptions(
  component: MenuFileMealComponent,
  allModifiers: MenuFileModifierGroup[],
  products: ProductsByKey | undefined,
): Map<number, ComponentOption[]> {
  const { objectKey, componentItemGroups } = component;
  const takenGroupKeys = new Set(allModifiers.map((group) => group.modifierGroupObjectKey));
  const levels = new Map<number, ComponentOption[]>();

  for (const choice of componentItemGroups) {
    let componentModifiers: Partial<MenuFileModifierGroup> = {};
    let hasModifiers = false;

    for (const item of choice.componentItems) {
      const product = products?.get(item.singleItemObjectKey);
      for (const group of product?.modifierGroups ?? []) {
        const componentGroup = toComponentGroup(group, component, takenGroupKeys);
        allModifiers.push(componentGroup);
        componentModifiers = componentGroup;
        hasModifiers = true;
      }

      const option: ComponentOption = {
        name: product?.name ?? null,
        singleItemObjectKey: item.singleItemObjectKey,
        price: priceAtOwnLevel(item),
        posItemId: product?.posItemId ?? null,
        componentItemObjectKey: choice.objectKey,
        componentItemGroupObjectKey: objectKey,
        hasModifiers,
        componentModifiers,
        configurable: componentItemGroups.length > 1,
        isValid: product !== undefined,
      };
      const level = levels.get(item.levelId);
      if (level) level.push(option);
      else levels.set(item.levelId, [option]);
    }
  }
  return levels;
}

/**
 * A product's modifier group, made that of a component. Where two components offer the same
 * product, each has a group of its own: no onion on one burger leaves it on the other.
 */
function toComponentGroup(
  group: MenuFileModifierGroup,
  { objectKey: componentKey, name }: MenuFileMealComponent,
  takenGroupKeys: ReadonlySet<string | undefined>,
): MenuFileModifierGroup {
  const { objectKey, modifierGroupObjectKey: key = objectKey } = group;
  const suffix = takenGroupKeys.has(key) ? `-${componentKey}` : '';
  return {
    ...group,
    objectKey: `${objectKey}${suffix}`,
    modifierGroupObjectKey: `${key}${suffix}`,
    componentGroupKey: componentKey,
    type: name,
  };
}

function priceAtOwnLevel({ levelId, prices }: MenuFileComponentItem): number | false {
  const own = prices.findLast(({ upsellLevelId }) => upsellLevelId === levelId);
  return parsePrice(own?.price) ?? false;
}
