import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { basketSelectors } from '#/basket/basketSelectors';
import { getBasketOfferItemAndKey, getBasketRewardItemKey } from '#/basket/totals/basketTotals';
import { events } from '#/core/analytics/events';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { MenuId } from '#/menu/menuTypes';
import { useIsSoldAt } from '#/menu/useIsSoldAt';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { getIsItemInMenu } from '#/ordering/itemValidator/getIsItemInMenu';
import { getSoldAs } from '#/ordering/itemValidator/getSoldAs';
import { getUpsellItem } from '#/ordering/itemValidator/getUpsellItem';
import type { UpsellSuggestion } from '#/ordering/itemValidator/getUpsellItem';
import type { UpsellPromptData } from '#/ordering/itemValidator/UpsellPrompt';
import { useConflictModal } from '#/ordering/itemValidator/useConflictModal';
import { useItemNotInMenuAlert } from '#/ordering/itemValidator/useItemNotInMenuAlert';
import { usePressTracking } from '#/ordering/itemValidator/usePressTracking';
import { usePrompt } from '#/ordering/itemValidator/usePrompt';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';

/** A second press within this time is part of the first. */
const PRESS_GUARD = 500;

/** Decides what a press on a product, an offer or a reward leads to; `onValid` opens its page. */
export function useItemValidator(onValid: (params: ProductRouteParams) => void) {
  const { isUpsellPromptEnabled, enableLoggedOutOffersMenu } = useConfig();
  const isSoldAt = useIsSoldAt();
  const { navigate } = useNavigation();
  const reports = usePressTracking();
  const displayItemNotInMenuAlert = useItemNotInMenuAlert();
  // Taken apart, so that `checkItemValidity` stays the same while a prompt opens and closes: a new
  // function would draw the whole menu again.
  const { modalData, isModalVisibile, askToChangeReward, askToChangeOffer, askToRemoveDiscount } =
    useConflictModal();
  const { isVisible: isUpsellPromptAvailable, show, hide, onModalHide } = usePrompt();
  const [upsellPromptData, setUpsellPromptData] = useState<UpsellPromptData>();
  const lastPress = useRef(-Infinity);

  const openProduct = (posItemId: MenuId, permutedCategoryId?: number) =>
    onValid({ posItemId, isOffer: false, isReward: false, permutedCategoryId });

  function validateReward(item: ValidatableItem) {
    const { posItemId, isOffer = false, validations } = item;
    const soldAs = getSoldAs(item);
    const itemToRemove = getBasketRewardItemKey()?.key;
    const open = () =>
      onValid({ posItemId, isOffer, isReward: true, soldAs, itemToRemove, validations });

    if (itemToRemove) askToChangeReward(open);
    else open();
  }

  function validateOffer(item: ValidatableItem) {
    const { posItemId, validations } = item;
    const soldAs = getSoldAs(item);
    const itemToRemove = getBasketOfferItemAndKey()?.key;
    const discountsToRemove = basketSelectors.getBasketDiscounts(store.getState());
    const open = () =>
      onValid({
        posItemId,
        isOffer: true,
        isReward: false,
        soldAs,
        itemToRemove,
        validations,
        discountsToRemove,
      });

    if (discountsToRemove.length > 0) askToRemoveDiscount(open);
    else if (itemToRemove) askToChangeOffer(open);
    else open();
  }

  function validate(item: ValidatableItem) {
    if (!(item.isInMenu ?? getIsItemInMenu(item.posItemId))) {
      if (enableLoggedOutOffersMenu && !userSlice.getUser(store.getState())) {
        reports.reportLoggedOutOffer(item);
        navigate(ScreenNames.signUp, { goBack: true });
        return;
      }
      reports.reportPress(events.viewNotInMenu, item);
      displayItemNotInMenuAlert(item);
    } else if (item.isReward) {
      reports.reportPress(events.viewReward, item);
      validateReward(item);
    } else if (item.isOffer) {
      reports.reportOffer(item);
      validateOffer(item);
    } else {
      reports.reportProduct(item);
      openProduct(item.posItemId);
    }
  }

  /** Asks about an upgrade. After a no, an offer still has to pass its own checks. */
  function offerUpgrade(item: ValidatableItem, upsell: UpsellSuggestion) {
    const { menuItem, promptTitle, priceDifference, permutedCategoryId } = upsell;
    reports.reportUpsell(item, priceDifference);
    setUpsellPromptData({
      productImage: menuItem.imagePath,
      title: promptTitle,
      priceDifference,
      cancelText: localizeString('orderMenuScreen.upsells.noThanks'),
      onButtonPress: () => hide(() => openProduct(menuItem.posItemId, permutedCategoryId)),
      onDeclineButtonPress: () =>
        hide(() => (item.isOffer ? validate(item) : openProduct(item.posItemId))),
      onLinkOpen: hide,
      onModalHide,
    });
    show();
  }

  /** Lists hand over the row that was pressed; a second press right after the first is ignored. */
  function checkItemValidity(item: ValidatableItem, skipUpsellPrompt = false) {
    const now = performance.now();
    if (now - lastPress.current < PRESS_GUARD) return;
    lastPress.current = now;

    // An upgrade costs money, while the reward is free.
    if (isUpsellPromptEnabled && !skipUpsellPrompt && !item.isReward) {
      reports.reportUpsellView(item);
      const upsell = getUpsellItem(item);
      if (upsell && isSoldAt(upsell.menuItem, Date.now())) return offerUpgrade(item, upsell);
    }
    validate(item);
  }

  return {
    checkItemValidity,
    getIsItemInMenu,
    getUpsellItem,
    /** Both for `ChangedYourMindModal`. */
    modalData,
    isModalVisibile,
    /** Both for `UpsellPrompt`. */
    upsellPromptData,
    isUpsellPromptAvailable,
  };
}
