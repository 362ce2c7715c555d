import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import type { BasketMenuItem } from '#/basket/basketTypes';
import {
  getAvailableSubTotal,
  getBasketOfferItemAndKey,
  getBasketRewardItemKey,
} from '#/basket/totals/basketTotals';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';

import { basketLine } from '../../../jest/basketLine';

function add(posItemId: number, price: number, changes?: Partial<BasketMenuItem>) {
  const { item, config } = basketLine(posItemId, price, 2, changes);
  store.dispatch(basketSlice.addToBasket(item, config));
}

const keys = () =>
  basketSelectors.getBasketItems(store.getState()).map(({ basketItemKey }) => basketItemKey);

beforeEach(() => store.dispatch(basketSlice.resetBasket()));

test('what can no longer be ordered is worth nothing', () => {
  add(1, 1.5);
  add(2, 4, { isInvalid: true });
  expect(getAvailableSubTotal()).toBe(3);
});

test('names the last offer and the last reward, with the level that the member has', () => {
  expect(getBasketOfferItemAndKey()).toBeUndefined();
  expect(getBasketRewardItemKey()).toBeUndefined();

  add(3001, 9, { isOffer: true });
  add(3002, 9, { isOffer: true });
  add(2090, 0, { isReward: true });
  const [, offer, reward] = keys();
  expect(getBasketOfferItemAndKey()).toMatchObject({ key: offer, item: { basketItemKey: offer } });
  expect(getBasketRewardItemKey()).toEqual({ key: reward });

  store.dispatch(userSlice.setUserRewards([{ rewardid: '2090', number__c: 3 }]));
  expect(getBasketRewardItemKey()).toEqual({ key: reward, level: 3 });
});
