import type { MenuId } from '#/menu/menuTypes';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';

/** What the validator reads of a product, an offer or a reward that was pressed. */
export type ValidatableItem = {
  posItemId: MenuId;
  /** Only on an offer or reward, like `detail` and `expiryDate`. */
  id?: string;
  detail?: { imagePath?: string };
  expiryDate?: number;
  name?: string;
  /** Looked up in the menu where it isn't known. */
  isInMenu?: boolean;
  /** What is both is treated as a reward. */
  isOffer?: boolean;
  isReward?: boolean;
  categoryId?: number;
  /** The place of an offer in its list. */
  order?: number;
  productId?: MenuId | null;
  offerId?: MenuId | null;
  validations?: OfferValidation[] | null;
};
