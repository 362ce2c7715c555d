import { act } from '@testing-library/react-native';

import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { BasketValidationError, OrderError, OrderErrorCode } from '#/basket/service/OrderError';
import { useBasket } from '#/basket/useBasket';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { setOrderType } from '#/orderState/oneMenu/orderType';

import { addProduct, sell } from '../../jest/addProduct';
import { renderWithBasket } from '../../jest/renderWithBasket';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const BURGER = 1001;
const BURGER_MEAL = 1501;

const { mock_generateDiscountInstance: discount } = mockDiscountInstance;
const blueLight = discount();
const student = discount({ discountType: 'STUDENT', discountId: 'ST1' });

const features = {
  enableDiscountsInApp: 'true',
  discounts: { blueLight: 'true', student: 'true' },
  enableBasketServiceCollectValidation: 'true',
};

const input = { payment: { total: '4.49' } } as CollectBasketInput;

beforeEach(() => {
  resetBasketToDefault();
  setActivePromotion(undefined);
  setOrderType('ClickAndCollect', 'TakeAway');
  sell(buildMenu('ClickAndCollect').items);
});

test('shows its lines with their products, prices and limits', () => {
  const { result } = renderWithBasket(useBasket);
  expect(result.current).toMatchObject({ items: [], basketHasItems: false });
  expect(result.current.getSubTotal()).toBe('0.00');

  act(() => addProduct(BURGER, 2, { config: { price: 4.49 } }));
  const { items, getItemsForDisplay, getItemCount, getSubTotal } = result.current;
  expect(getItemsForDisplay()).toMatchObject([
    {
      basketItemKey: items[0].basketItemKey,
      name: 'House Burger',
      posItemId: BURGER,
      quantity: 2,
      price: '£8.98',
      maxQuantity: 50,
      drs: { total: 0 },
      disruptiveConfig: { isItemDisruptive: false },
    },
  ]);
  expect([getItemCount(), getSubTotal()]).toEqual([2, '8.98']);

  act(() => result.current.emptyBasket());
  expect(result.current).toMatchObject({ basketHasItems: false, modeType: undefined });
});

describe("a member's discount", () => {
  test('takes the place of an offer', () => {
    const { result, events } = renderWithBasket(useBasket, { features });
    act(() => addProduct(BURGER, 1, { item: { isOffer: true } }));
    act(() => addProduct(BURGER_MEAL));
    const [offer, meal] = result.current.items;
    expect(result.current.isBasketValidForDiscount()).toMatchObject([{ key: offer.basketItemKey }]);

    act(() => {
      const isAdded = result.current.addBasketDiscounts([student, blueLight], { page: 'basket' });
      expect(isAdded).toBe(true);
    });
    expect(result.current.items).toEqual([meal]);
    expect(result.current).toMatchObject({ basketDiscounts: [blueLight], discountTotal: 0.6 });
    expect(events).toMatchObject([
      [
        'discount_applied',
        {
          discount_type: 'BLUELIGHT',
          page: 'basket',
          product_id: offer.basketItemKey,
          product_name: 'House Burger',
        },
      ],
    ]);
  });

  test.each([
    ['that the app does not offer', student, features],
    ['while discounts are off', blueLight, { ...features, enableDiscountsInApp: 'false' }],
  ])('%s changes nothing', (_, instance, flags) => {
    const { result, events } = renderWithBasket(useBasket, { features: flags });
    act(() => addProduct(BURGER, 1, { item: { isOffer: true } }));
    act(() => expect(result.current.addBasketDiscounts([instance])).toBe(false));
    expect(result.current).toMatchObject({ items: [{}], basketDiscounts: [] });
    expect(events).toEqual([]);
  });
});

describe('the basket service', () => {
  const refused = {
    discountId: blueLight.discountId,
    translationKey: 'discount.usageLimitReaches',
  };
  const refusal = new BasketValidationError({ message: '', errors: [refused] });
  const tracked = [
    'error_occurred',
    { link_name: 'checkout', error_code: 'discount', error_name: 'Blue light discount' },
  ];

  function openBasket(basketService: object, flags: object = features) {
    const basket = renderWithBasket(useBasket, { features: { ...flags }, basketService });
    act(() => addProduct(BURGER));
    act(() => void basket.result.current.addBasketDiscounts([blueLight]));
    basket.events.length = 0;
    return basket;
  }

  test('refuses a discount, which then takes nothing off until it is removed', async () => {
    const validateCollectBasket = jest.fn().mockRejectedValue(refusal);
    const { result, events } = openBasket({ validateCollectBasket });
    expect(result.current.discountTotal).toBe(0.45);

    await act(async () => {
      expect(await result.current.validateCollectBasket(input)).toBe(false);
    });
    expect(result.current).toMatchObject({ basketValidationErrors: [refused], discountTotal: 0 });
    expect(events).toMatchObject([tracked]);

    act(() => result.current.removeBasketDiscount(blueLight));
    expect(result.current).toMatchObject({ basketValidationErrors: [], basketDiscounts: [] });

    // Nothing is left that it could refuse.
    await act(async () => {
      expect(await result.current.validateCollectBasket(input)).toBe(true);
    });
    expect(validateCollectBasket).toHaveBeenCalledTimes(1);
  });

  test('refuses a discount too late, when another has taken its place', async () => {
    const validateCollectBasket = jest.fn().mockRejectedValue(refusal);
    const { result } = openBasket({ validateCollectBasket });
    const next = discount({ discountId: 'BL2' });

    await act(async () => {
      const isValid = result.current.validateCollectBasket(input);
      result.current.removeBasketDiscount(blueLight);
      result.current.addBasketDiscounts([next]);
      expect(await isValid).toBe(false);
    });
    expect(result.current).toMatchObject({ basketValidationErrors: [], discountTotal: 0.45 });
  });

  test('is not asked while the feature is off', async () => {
    const validateCollectBasket = jest.fn().mockRejectedValue(refusal);
    const flags = { ...features, enableBasketServiceCollectValidation: 'false' };
    const { result } = openBasket({ validateCollectBasket }, flags);
    expect(await result.current.validateCollectBasket(input)).toBe(true);
    expect(validateCollectBasket).not.toHaveBeenCalled();
  });

  test.each([
    ['a refused discount leaves the basket, and', refusal, []],
    ['an order that failed', new OrderError(OrderErrorCode.OrderCreationFailed), [blueLight]],
  ])('%s fails the checkout', async (_, failure, basketDiscounts) => {
    const checkoutCollectBasket = jest.fn().mockRejectedValue(failure);
    const { result, events } = openBasket({ checkoutCollectBasket });
    await act(async () => {
      await expect(result.current.checkoutCollectBasket(input)).rejects.toBe(failure);
    });
    expect(result.current).toMatchObject({ basketValidationErrors: [], basketDiscounts });
    expect(events).toMatchObject([tracked]);

    const order = { webOrderNumber: 'W1', amount: '4.04' };
    checkoutCollectBasket.mockResolvedValue(order);
    await act(async () => {
      expect(await result.current.checkoutCollectBasket(input)).toEqual(order);
    });
    expect(result.current.basketValidationErrors).toEqual([]);
  });
});
