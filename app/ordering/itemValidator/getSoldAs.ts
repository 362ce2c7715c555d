import type { SoldAs } from '#/menu/product/MenuItem';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';

/** What tells a member's offer or reward from others for the same product; guests' ones have no id. */
export function getSoldAs({ id, name, detail }: ValidatableItem): SoldAs | undefined {
  return id && name ? { id, name, imagePath: detail?.imagePath } : undefined;
}
