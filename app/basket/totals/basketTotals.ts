import { basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem } from '#/basket/basketTypes';
import { getLineTotal, sumLines } from '#/basket/lines/basketLines';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { isRecord } from '#/core/records/isRecord';

/** The price of what can be ordered in the current basket, before any discount. */
export function getAvailableSubTotal(): number {
  return sumLines(store.getState().Basket.items, (line) =>
    line.item.isInvalid ? 0 : getLineTotal(line),
  );
}

export const isSubTotalValid = () => basketSelectors.isSubTotalValidDetail(store.getState());

/** The basket's offer; the last one when there are several. */
export function getBasketOfferItemAndKey(): { key: string; item: KeyedBasketItem } | undefined {
  const item = basketSelectors
    .getBasketItems(store.getState())
    .findLast((line) => line.item.isOffer);
  return item && { key: item.basketItemKey, item };
}

/** The basket's reward, the last one if there are several, with its level if the member has it. */
export function getBasketRewardItemKey(): { key: string; level?: unknown } | undefined {
  const state = store.getState();
  const line = basketSelectors.getBasketItems(state).findLast(({ item }) => item.isReward);
  if (!line) return undefined;

  const rewardId = String(line.item.posItemId);
  const reward = userSlice
    .getUserRewards(state)
    .find((owned) => isRecord(owned) && String(owned.rewardid) === rewardId);
  return { key: line.basketItemKey, ...(isRecord(reward) && { level: reward.number__c }) };
}
