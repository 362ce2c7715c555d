import { act } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useVEXAFoundation } from '#/basket/useVEXAFoundation';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { setMenuOfMode } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';

import { sell } from '../../jest/addProduct';
import { renderWithBasket } from '../../jest/renderWithBasket';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';

const DONATION = 9500;

const features = { enableVexaFoundation: 'true' };
const menu = buildMenu('ClickAndCollect');

const inBasket = () =>
  basketSelectors
    .getBasketItems(store.getState())
    .map(({ item, config }) => [item.posItemId, config.quantity]);

beforeEach(() => {
  resetBasketToDefault();
  sell(menu.items);
});

test('the customer gives an amount, another one, and nothing after all', () => {
  const { result } = renderWithBasket(useVEXAFoundation, { features });
  expect(result.current.isEnabled).toBe(true);
  expect(result.current.options.map(({ displayText }) => displayText)).toEqual([
    'None',
    '£1.00',
    '£2.00',
    '£5.00',
  ]);

  for (const [id, lines, amount] of [
    [0, [], 'None'],
    [2, [[DONATION, 2]], '£2.00'],
    [3, [[DONATION, 5]], '£5.00'],
    [0, [], 'None'],
  ] as const) {
    act(() => result.current.selectOption(result.current.options[id]));
    expect(inBasket()).toEqual(lines);
    expect(result.current.selectedOptionId).toBe(id);
    expect(result.current.getFoundationAmountForEventTracking()).toBe(amount);
  }
});

test.each([
  ['the feature', { features: {} }],
  ['a product', { features, settings: { foundationPosItemId: '' } }],
  ['amounts to choose from', { features, settings: { ordering: { foundationMultiples: '[1' } } }],
])('without %s there is no donation', (_, surroundings) => {
  const { result } = renderWithBasket(useVEXAFoundation, surroundings);
  expect(result.current.isEnabled).toBe(false);
  expect(result.current.getFoundationAmountForEventTracking()).toBeUndefined();
});

test('the donation is offered as soon as the menu is there', () => {
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' });
  useOrderModeAndServiceTypeStore.getState().setModeType('ClickAndCollect');
  const { result } = renderWithBasket(useVEXAFoundation, { features });
  expect(result.current.isEnabled).toBe(false);
  act(() =>
    setMenuOfMode('ClickAndCollect', {
      ...menu,
      menu: { channel: '', lastModifiedDate: '', menuUrl: '' },
    }),
  );
  expect(result.current.isEnabled).toBe(true);
});
