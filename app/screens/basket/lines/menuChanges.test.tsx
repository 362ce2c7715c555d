import { act, screen } from '@testing-library/react-native';

import { addItemToBasket, refreshBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useBasket } from '#/basket/useBasket';
import { store } from '#/core/globalStore/store';
import type { MenuFileModifier, MenuProduct } from '#/menu/menuTypes';
import type { OrderLine } from '#/orders/orderRecords';
import { toOrderedLine } from '#/orders/recent/orderedLine';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { BasketLines } from '#/screens/basket/lines/BasketLines';
import { OnScreen } from '#/stories/OnScreen';
import { Text } from '#/ui-kit/components/texts/Text';

import { addProduct, sell } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

const DIP = 1122;

/** £7.99: large, and with a dearer drink. */
const meal: OrderLine = {
  type: 'Meal',
  name: 'House Burger Meal',
  posItemId: '1501',
  quantity: '1',
  components: [
    { name: 'House Burger', posItemId: 1001, modifiers: [{ name: 'Cheddar', quantity: '0' }] },
    { name: 'Large Fries', posItemId: '1151' },
    { name: 'Strawberry Shake', posItemId: '1209' },
  ],
};

/** £7.00. */
const burger: OrderLine = {
  type: 'Single',
  name: 'Double House Burger',
  posItemId: '1002',
  quantity: '1',
  modifiers: [{ name: 'Bacon', quantity: '1' }],
};

type Change = (items: MenuProduct[]) => MenuProduct[];

const without =
  (product: string): Change =>
  (items) =>
    items.filter(({ name }) => name !== product);

const eachModifier =
  (change: (modifier: MenuFileModifier) => MenuFileModifier[]): Change =>
  (items) =>
    items.map((item) => ({
      ...item,
      modifierGroups: item.modifierGroups?.map((group) => ({
        ...group,
        modifiers: group.modifiers.flatMap(change),
      })),
    }));

const onlyRegular: Change = (items) =>
  items.map((item) => ({ ...item, levels: item.levels?.filter(({ levelId }) => levelId === 1) }));

function openMenu(change: Change = (items) => items) {
  act(() => {
    sell(change(buildMenu('ClickAndCollect').items));
    refreshBasket();
  });
}

function fillBasket(...lines: OrderLine[]) {
  const menu = buildMenu('ClickAndCollect').items;
  for (const line of lines) {
    const ordered = toOrderedLine(line, menu);
    if (ordered) addItemToBasket(ordered.item, ordered.config);
  }
}

function Basket() {
  const { getItemsForDisplay, isBasketValid } = useBasket();
  const { _currencyTotal } = useOrderTotal();
  return (
    <OnScreen>
      <BasketLines lines={getItemsForDisplay()} />
      <Text>
        {isBasketValid('basket') ? `To pay: ${_currencyTotal}` : 'Not for sale like this'}
      </Text>
    </OnScreen>
  );
}

/** What is wrong with the lines, and what would be paid for them. */
const getVerdicts = () =>
  screen
    .getAllByText(/not possible|unavailable|to pay|not for sale/i)
    .map(({ props }) => props.children);

beforeEach(() => {
  resetBasketToDefault();
  setOrderType('ClickAndCollect', 'TakeAway');
  openMenu();
});

const notPossible = (choice: string) => `Not possible any more: ${choice}. Please edit this item.`;
const notForSale = 'Not for sale like this';

test.each<[string, Change, string[]]>([
  ['changes nothing of it', (items) => items, ['To pay: £15.49']],
  [
    'asks more for bacon',
    eachModifier((each) => [each.name === 'Bacon' ? { ...each, price: 1.5 } : each]),
    ['To pay: £16.09'],
  ],
  ['has run out of bacon', without('Bacon'), [notPossible('Bacon'), notForSale]],
  [
    'can’t leave the cheddar out',
    eachModifier((each) => (each.name === 'Cheddar' ? [] : [each])),
    [notPossible('No Cheddar'), notForSale],
  ],
  ['has no shake', without('Strawberry Shake'), [notPossible('Strawberry Shake'), notForSale]],
  ['has no large meals', onlyRegular, [notPossible('Large'), notForSale]],
  [
    'lacks the burger',
    without('Double House Burger'),
    ['Item unavailable at this restaurant', notForSale],
  ],
])('a menu that %s', (_, change, verdicts) => {
  fillBasket(meal, burger);
  const [, { basketItemKey: parentId }] = basketSelectors.getBasketItems(store.getState());
  addProduct(DIP, 1, { item: { parentId }, config: { isAddOn: true } });
  renderElementWithBasket(<Basket />);

  openMenu(change);
  expect(getVerdicts()).toEqual(verdicts);
  expect(
    screen.getByText(/House Burger \(No Cheddar\), Large Fries, Strawberry Shake/),
  ).toBeVisible();
  expect(screen.getByText('Barbecue Dip')).toBeVisible();

  openMenu();
  expect(getVerdicts()).toEqual(['To pay: £15.49']);
});
