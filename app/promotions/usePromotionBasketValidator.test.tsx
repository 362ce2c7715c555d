import { act, renderHook, waitFor } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { logger } from '#/core/logging/logger';
import { userSlice } from '#/core/member/userSlice';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { setServerTime } from '#/core/rest/serverTime';
import type { SoldAs } from '#/menu/product/MenuItem';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { removeEndedPromotions } from '#/promotions/removeEndedPromotions';
import { usePromotionBasketValidator } from '#/promotions/usePromotionBasketValidator';

import { basketLine } from '../../jest/basketLine';
import { openServices } from '../../jest/openServices';
import { promotionsApp } from '../../jest/promotionsApp';
import { signIn } from '../../jest/signIn';
import type { Fault } from '../../sandbox/control';

const FRAUD = '/dev/graphql/fraud';
const PROMOTIONS = '/dev/graphql/promotions';

const MEAL_FOR_TWO = 3001;
const WRAP_MEAL = 3002;
const OLD_OFFER = 1001;
const FREE_FRIES = 1190;

const sandbox = openServices();

beforeEach(() => resetBasketToDefault());
afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

async function renderValidator() {
  await signIn(sandbox);
  const { result } = renderHook(() => ({ ...usePromotions(), ...usePromotionBasketValidator() }), {
    wrapper: promotionsApp(logger),
  });
  await waitFor(() => expect(result.current.offers).not.toEqual([]));
  return result;
}

function add(posItemId: number, kind: 'isOffer' | 'isReward', soldAs?: SoldAs) {
  const { item, config } = basketLine(posItemId, 5, 1, { [kind]: true, soldAs });
  addItemToBasket(item, config);
}

const checks = () => sandbox.control.requests(FRAUD).map(({ body }) => Object(body).variables);

const judge = (recommendation: string): Fault => ({
  path: FRAUD,
  answer: { body: { data: { sendCustomerVoucherCheckEvent: { recommendation } } } },
});

type Basket = { offers?: number[]; rewards?: number[] };

test.each<[string, Basket, Fault[], string | undefined, number]>([
  ['offers that may be used', { offers: [MEAL_FOR_TWO, WRAP_MEAL] }, [], undefined, 2],
  [
    'offers of which one is abused',
    { offers: [MEAL_FOR_TWO, WRAP_MEAL] },
    [judge('ABUSE')],
    'basket.invalidOffer',
    2,
  ],
  [
    'an offer that nobody can judge',
    { offers: [MEAL_FOR_TWO] },
    [{ path: FRAUD, drop: 'request' }],
    undefined,
    1,
  ],
  ['an offer that the member no longer has', { offers: [OLD_OFFER] }, [], undefined, 0],
  ['a reward', { rewards: [FREE_FRIES] }, [], undefined, 0],
  ['a reward that was used elsewhere', { rewards: [OLD_OFFER] }, [], 'basket.invalidReward', 0],
  [
    'a bad offer and a used reward',
    { offers: [MEAL_FOR_TWO], rewards: [OLD_OFFER] },
    [judge('')],
    'basket.invalidOffer',
    1,
  ],
])('%s', async (_, { offers = [], rewards = [] }, faults, body, asked) => {
  const validator = await renderValidator();
  offers.forEach((id) => add(id, 'isOffer'));
  rewards.forEach((id) => add(id, 'isReward'));
  faults.forEach(sandbox.control.addFault);

  const result = await act(() => validator.current.validatePromotions());
  expect(result).toMatchObject(
    body ? { isValid: false, errorTranslationKeys: { body } } : { isValid: true },
  );
  expect(checks()).toHaveLength(asked);
});

test('an offer or reward that has ended since leaves the basket, with a word', async () => {
  const validator = await renderValidator();
  const soldAs = { id: 'RW-1002', name: 'Free Fries' };
  add(FREE_FRIES, 'isReward', { ...soldAs, expiryDate: Date.now() - 1 });
  add(MEAL_FOR_TWO, 'isOffer', { ...soldAs, expiryDate: Date.now() + 60_000 });
  expect(await act(() => validator.current.validatePromotions())).toMatchObject({
    errorTranslationKeys: { body: 'basket.promotionEnded' },
  });
  expect([...store.getState().Basket.items.keys()]).toEqual([MEAL_FOR_TWO]);
  expect(await act(() => validator.current.validatePromotions())).toEqual({ isValid: true });
});

test('an offer in its last hour stays in the basket of a phone that is three hours ahead', () => {
  const HOUR = 60 * 60 * 1000;
  const soldAs = { id: 'OF-2001', name: 'Meal for Two', expiryDate: Date.now() - 2 * HOUR };
  add(MEAL_FOR_TWO, 'isOffer', soldAs);
  setServerTime(new Date(Date.now() - 3 * HOUR).toUTCString());
  expect(removeEndedPromotions([])).toBe(false);
  setServerTime(new Date().toUTCString());
  expect(removeEndedPromotions([])).toBe(true);
});

test('a reward that the service has ended early leaves the basket, too', async () => {
  const validator = await renderValidator();
  const reward = sandbox.control.world().rewards.M1001.find(({ rewardId }) => rewardId === 'R2')!;
  add(FREE_FRIES, 'isReward', { id: reward.promotionCode, name: reward.name });
  reward.expiryDate = 0;
  expect(await act(() => validator.current.validatePromotions())).toMatchObject({
    errorTranslationKeys: { body: 'basket.promotionEnded' },
  });
  expect(store.getState().Basket.items.size).toBe(0);
});

test('the fraud detection learns who uses which voucher on which phone', async () => {
  const validator = await renderValidator();
  add(MEAL_FOR_TWO, 'isOffer');
  await act(() => validator.current.validatePromotions());
  expect(checks()).toMatchObject([
    {
      externalUserId: 'M1001',
      voucherCode: 'Meal for Two_K-O1',
      customer: { customerId: 'M1001', givenName: 'Robin', telephoneCountry: 'GB' },
      device: { deviceId: expect.any(String) },
      depth: 10,
      threshold: 1,
    },
  ]);
});

test('of two offers for one product the one in the basket is judged', async () => {
  const validator = await renderValidator();
  add(WRAP_MEAL, 'isOffer', { id: 'OF-2004', name: 'Wrap Meal After Eight' });
  await act(() => validator.current.validatePromotions());
  expect(checks()).toMatchObject([{ voucherCode: 'Wrap Meal After Eight_K-O4' }]);
});

test('a guest is asked for nothing, and neither is anybody while the check is off', async () => {
  const off = { promoFraudCheck: { offers: 'false' } };
  Object.assign(sandbox.control.world().features, off);
  const validator = await renderValidator();
  act(() => useFeaturesStore.getState().updatePartialFeatures(off));
  add(MEAL_FOR_TWO, 'isOffer');
  sdkCalls.length = 0;
  expect(await act(() => validator.current.validatePromotions())).toEqual({ isValid: true });
  const fingerprints = sdkCalls.filter(({ sdk }) => sdk === 'fraudDetection');
  expect(fingerprints).toMatchObject([
    { operation: 'trackFingerprintWithUserId', details: ['M1001'] },
  ]);

  act(() => void store.dispatch(userSlice.logout()));
  expect(await act(() => validator.current.validatePromotions())).toEqual({ isValid: true });
  expect(checks()).toEqual([]);
});

test('rewards that nobody can look up fail the check, which ends all the same', async () => {
  const validator = await renderValidator();
  add(FREE_FRIES, 'isReward');
  sandbox.control.addFault({
    path: PROMOTIONS,
    operation: 'GetRewards',
    answer: { status: 500 },
    times: 9,
  });
  await act(() => expect(validator.current.validatePromotions()).rejects.toThrow());
});
