import { useState } from 'react';

import type { MenuId } from '#/menu/menuTypes';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';
import type { ProductRouteParams } from '#/navigation/routeParams';
import type { ChangedYourMindData } from '#/ordering/itemValidator/ChangedYourMindModal';
import type { UpsellPromptData } from '#/ordering/itemValidator/UpsellPrompt';

/** What the validator reads of a product, an offer or a reward that was pressed. */
export type ValidatableItem = {
  posItemId: MenuId;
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

/** Decides what a press on a product, an offer or a reward leads to; `onValid` opens its page. */
export function useItemValidator(onValid: (params: ProductRouteParams) => void) {
  const [modalData] = useState<ChangedYourMindData>();
  const [upsellPromptData] = useState<UpsellPromptData>();

  function checkItemValidity(item: ValidatableItem, _skipUpsellPrompt = false) {
    const { posItemId, isOffer = false, isReward = false, validations } = item;
    onValid({ posItemId, isOffer, isReward, validations });
  }

  return {
    checkItemValidity,
    modalData,
    isModalVisibile: false,
    upsellPromptData,
    isUpsellPromptAvailable: false,
  };
}
