import { act, fireEvent, screen } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useBasket } from '#/basket/useBasket';
import { store } from '#/core/globalStore/store';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { BasketLines } from '#/screens/basket/lines/BasketLines';
import { OnScreen } from '#/stories/OnScreen';

import { addProduct, sell } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

const BURGER = 1001;
const LUNCH_BURGER = 1050;
const FREE_FRIES = 1190;
const DIP = 1122;
const BAG = 9001;
const DONATION = 9500;

const { items: products } = buildMenu('ClickAndCollect');

function Lines() {
  return <BasketLines lines={useBasket().getItemsForDisplay()} />;
}

function draw() {
  const { events } = renderElementWithBasket(
    <OnScreen>
      <Lines />
    </OnScreen>,
    { features: { enableDisruptiveItems: 'true' } },
  );
  return () => events.splice(0).map(([name, params]) => params?.actionName ?? name);
}

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const getTexts = () => screen.queryAllByText(/./).map(({ props }) => props.children);
const getQuantities = () =>
  basketSelectors.getBasketItems(store.getState()).map(({ config: { quantity } }) => quantity);

beforeEach(() => {
  // A Wednesday, when lunch is over but can still be ordered.
  jest.useFakeTimers({ now: new Date('2026-03-04T14:29:40Z') });
  resetBasketToDefault();
  setOrderType('ClickAndCollect', 'TakeAway');
  sell(products);
  store.dispatch({ type: 'V10_MENU', value: { products } });
});
afterEach(() => jest.useRealTimers());

test.each([
  [
    'a reward',
    () => addProduct(FREE_FRIES, 1, { item: { isReward: true } }),
    ['1 X Free Fries', 'Edit', 'Remove', 'FREE'],
  ],
  [
    'the bag',
    () => addProduct(BAG),
    ['1 X takeaway bag', '100% recyclable takeaway bag', 'Remove', '5p'],
  ],
  ['the donation', () => addProduct(DONATION, 2), ['2 X Good Plates donation', 'Remove', '£2.00']],
  [
    'what the restaurant lacks',
    () => addProduct(BURGER, 1, { item: { isInvalid: true } }),
    ['1 X House Burger', 'Item unavailable at this restaurant', 'Remove'],
  ],
])('%s can be changed only as far as it makes sense', (_, add, texts) => {
  add();
  draw();
  expect(getTexts()).toEqual(texts);
});

test('the bag stands first, and a new quantity changes its line alone', () => {
  addProduct(BURGER);
  addProduct(DIP, 2);
  addProduct(BAG);
  const readEvents = draw();
  expect(getTexts()[0]).toBe('1 X takeaway bag');

  fireEvent.press(screen.getAllByRole('button', { name: 'Increase quantity of House Burger' })[0]);
  expect(getQuantities()).toEqual([2, 2, 1]);
  expect(screen.getByText('£9.00')).toBeOnTheScreen();
  expect(readEvents()).toEqual(['quantity_up', 'change_item_quantity']);
});

test('removing a line removes its add-ons, once the customer has agreed', () => {
  addProduct(BURGER);
  const [{ basketItemKey: parentId }] = basketSelectors.getBasketItems(store.getState());
  addProduct(DIP, 1, { item: { parentId }, config: { isAddOn: true } });
  const readEvents = draw();
  expect(screen.getByText('ADDED EXTRAS')).toBeOnTheScreen();

  fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]);
  press('No, I want to keep this item');
  expect(getQuantities()).toEqual([1, 1]);

  fireEvent.press(screen.getAllByRole('button', { name: 'Remove' })[0]);
  press('Yes, remove this item');
  expect(getQuantities()).toEqual([]);
  expect(readEvents()).toEqual(['remove_from_cart']);
});

test('a disruptive item can only be removed once its time is up', () => {
  addProduct(LUNCH_BURGER);
  const readEvents = draw();
  expect(screen.getByText('Edit')).toBeOnTheScreen();
  expect(readEvents()).toEqual(['disruptive_end_period']);

  act(() => jest.advanceTimersByTime(30_000));
  expect(screen.getByText(/please remove it from your basket/)).toBeOnTheScreen();
  expect(screen.queryByText('Edit')).toBeNull();
  press('Remove');
  expect(readEvents()).toEqual([
    'disruptive_end_grace_period',
    'disruptive_end_period',
    'remove_from_cart',
    'remove_expired_dv_item',
  ]);
});
