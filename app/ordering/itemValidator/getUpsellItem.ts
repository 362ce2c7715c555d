import { roundMoney } from '#/core/market/roundMoney';
import type { MenuId, MenuProduct } from '#/menu/menuTypes';
import { MenuItem } from '#/menu/product/MenuItem';
import { getProductByPosItemId } from '#/menu/productLookup';
import { useUpsellsStore } from '#/menu/upsellRules';
import { getActiveMenuItemsAdapter } from '#/orderState/activeMenu';

export type UpsellSuggestion = {
  promptTitle: string;
  /** The upgrade. */
  menuItem: MenuProduct;
  /** What it costs more, with two decimals. */
  priceDifference: string;
  parentProductId: MenuId;
  permutedCategoryId?: number;
};

type PressedItem = { posItemId: MenuId; categoryId?: number };

// Built from a copy, as a meal writes the modifiers of its components into its record.
const getListPrice = (product: MenuProduct) => new MenuItem({ ...product }).getDefaultListPrice();

/** The upgrade to offer for a product; null unless both are on the menu with a price. */
export function getUpsellItem({ posItemId, categoryId }: PressedItem): UpsellSuggestion | null {
  const { upsells } = useUpsellsStore.getState();
  const rule = upsells.find(({ sourcePosItem }) => String(sourcePosItem) === String(posItemId));
  if (!rule) return null;

  const menu = getActiveMenuItemsAdapter();
  const upgrade = getProductByPosItemId(menu, rule.promptPosItem);
  const pressed = getProductByPosItemId(menu, posItemId);
  if (!upgrade || !pressed) return null;

  const upgradePrice = getListPrice(upgrade);
  const pressedPrice = getListPrice(pressed);
  if (typeof upgradePrice !== 'number' || typeof pressedPrice !== 'number') return null;

  return {
    promptTitle: rule.promptTitle,
    menuItem: upgrade,
    priceDifference: roundMoney(upgradePrice - pressedPrice).toFixed(2),
    parentProductId: posItemId,
    permutedCategoryId: categoryId,
  };
}
