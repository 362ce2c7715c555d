import { localizeString } from '#/core/texts/localizeString';
import type { Nutrition } from '#/menu/menuTypes';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import type { MenuItem } from '#/menu/product/MenuItem';
import type { ModifierOption } from '#/menu/product/ModifierOption';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getActiveMenuItemsAdapter, getActiveProductByKey } from '#/orderState/activeMenu';

type NutritionTotals = {
  totalKJ: number;
  totalKcal: number;
  /** How many people the biggest component is for. */
  serves: number;
  /** Some component has no figures, so that the totals are too low. */
  productMissingNutrition: boolean;
};

/** The energy of a product with its components and changes; null when nothing is known about it. */
export function getNutritionTotals(
  { nutrition }: Pick<MenuItem, 'nutrition'>,
  components: ComponentOption[],
  modifiers: ModifierOption[],
): NutritionTotals | null {
  if (!hasFigures(nutrition) && components.length === 0) return null;

  const totals: NutritionTotals = {
    totalKJ: nutrition?.kJ ?? 0,
    totalKcal: nutrition?.kcal ?? 0,
    serves: 1,
    productMissingNutrition: false,
  };
  const add = (part: Nutrition | null | undefined, sign: number) => {
    if (hasFigures(part)) {
      totals.totalKJ += sign * part.kJ;
      totals.totalKcal += sign * part.kcal;
    } else {
      totals.productMissingNutrition = true;
    }
  };

  for (const { singleItemObjectKey } of components) {
    const product = getActiveProductByKey(singleItemObjectKey);
    add(product?.nutrition, 1);
    totals.serves = Math.max(totals.serves, product?.nutrition?.numberPerServing ?? 1);
  }
  for (const { posItemId, quantity } of modifiers.filter((option) => option.quantityModified())) {
    const product = getProductByPosItemId(getActiveMenuItemsAdapter(), posItemId);
    if (product) add(product.nutrition, Math.sign(quantity.current - quantity.default));
  }
  return totals;
}

function hasFigures(nutrition: Nutrition | null | undefined): nutrition is Nutrition {
  return nutrition?.kJ != null && nutrition.kcal != null;
}

/** The totals as the product page shows them: "2100 kJ/500 kcal | 1050 kJ/250 kcal per person". */
export function getNutritionTotalsText(
  totals: NutritionTotals | null,
  showServes: boolean,
): string {
  if (!totals) return localizeString('calories.calorieMissing');
  const { totalKJ, totalKcal, serves, productMissingNutrition } = totals;

  const parts = [energyText(totalKJ, totalKcal)];
  if (serves > 1) {
    if (showServes) parts.push(`${localizeString('calories.serves')} ${serves}`);
    const share = energyText(Math.trunc(totalKJ / serves), Math.trunc(totalKcal / serves));
    parts.push(`${share} ${localizeString('calories.perPerson')}`);
  }
  const text = parts.join(' | ');
  return productMissingNutrition ? `*${text} (${localizeString('calories.estimated')})` : text;
}

function energyText(kJ: number, kcal: number): string {
  const kilojoule = localizeString('calories.kilojoule');
  const kilocalorie = localizeString('calories.kilocalorie');
  return `${kJ} ${kilojoule}/${kcal} ${kilocalorie}`;
}
