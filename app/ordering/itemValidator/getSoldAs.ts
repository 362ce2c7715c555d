import type { SoldAs } from '#/menu/product/MenuItem';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';

/** Tells a member's offer or reward from others for the same product; a guest's has no id. */
export function getSoldAs(item: ValidatableItem): SoldAs | undefined {
  const { id, name, detail, expiryDate } = item;
  return id && name ? { id, name, imagePath: detail?.imagePath, expiryDate } : undefined;
}
