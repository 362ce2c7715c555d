import { fireEvent, render, screen } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { useBasket } from '#/basket/useBasket';
import { testIds as counterTestIds } from '#/ui-kit/components/choices/Counter';
import { OrderSummaryBlock } from '#/ui-kit/galleryOnly/menu/OrderSummaryBlock';
import { OrderSummaryBlockItem } from '#/ui-kit/orders/OrderSummaryBlockItem';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';

import { addProduct, sell } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

const shake: SummaryBlockItem = { name: 'Shake', quantity: '2', price: '£5.98' };
const textsLike = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map(({ props }) => props.children);

test.each<[string, Partial<SummaryBlockItem>, string[]]>([
  ['no discount', {}, ['£5.98']],
  ['a discount of its own', { discountedPrice: '3.00' }, ['£5.98', '£3.00']],
  [
    'a promotion and a discount of its own',
    { discountedPrice: 3, promotionMeta: { discountedPrice: 2.5 } },
    ['£5.98', '£2.50'],
  ],
  [
    'a promotion without a price',
    { discountedPrice: 3, promotionMeta: { discountedPrice: null } },
    ['£5.98', '£3.00'],
  ],
  [
    'a promotion that makes it free',
    { discountedPrice: 3, promotionMeta: { discountedPrice: 0 } },
    ['£5.98'],
  ],
  ['a deposit', { drs: { total: 0.2 } }, ['Deposit Return Scheme +20p', '£5.98']],
  ['a deposit of nothing', { drs: { total: 0 } }, ['£5.98']],
  ['changes', { ingredients: [' Fries ', '', 'Cola (+50p)'] }, ['Fries, Cola (+50p)', '£5.98']],
])('the amounts of a line with %s', (_, fields, texts) => {
  render(<OrderSummaryBlockItem item={{ ...shake, ...fields }} />);
  expect(textsLike(/£|\dp/)).toEqual(texts);
});

test('a line that can’t be edited has no controls, and no empty line in their place', () => {
  const pastLine = { ...shake, ingredients: [''] };
  render(<OrderSummaryBlock items={[pastLine]} editable={false} addMoreLabel="Add more" />);
  expect(textsLike(/^/)).toEqual(['2 X Shake', '£5.98']);
});

test.each<[string, Partial<SummaryBlockItem>]>([
  ['left the menu', { unavailable: true }],
  ['is past its time', { disruptiveUnavailable: true }],
])('a line that %s shows no price and can be removed', (_, fields) => {
  const onRemoveItem = jest.fn();
  const item = { ...shake, ...fields };
  render(<OrderSummaryBlockItem item={item} index={4} onRemoveItem={onRemoveItem} />);
  expect(textsLike(/^/)).toEqual(['Shake', 2, 'Item is not available', 'Remove']);

  fireEvent.press(screen.getByText('Remove'));
  expect(onRemoveItem).toHaveBeenCalledWith(item, 4);
});

test('add-ons can be removed but not edited, and callbacks get their own record', () => {
  const dips: SummaryBlockItem[] = [
    { name: 'Ketchup', quantity: 1 },
    { name: 'Mayonnaise', quantity: 1 },
  ];
  const onRemoveItem = jest.fn();
  render(
    <OrderSummaryBlock
      items={[{ ...shake, nestedAddOns: dips }]}
      editable={false}
      onRemoveItem={onRemoveItem}
    />,
  );
  expect(screen.getByText('ADDED EXTRAS')).toBeOnTheScreen();
  expect(screen.queryByText('Edit')).toBeNull();

  const [, removeMayonnaise] = screen.getAllByText('Remove');
  fireEvent.press(removeMayonnaise);
  expect(onRemoveItem).toHaveBeenCalledWith(dips[1], 1);
});

function Basket() {
  const { getItemsForDisplay, editBasketItem, remove } = useBasket();
  return (
    <OrderSummaryBlock
      items={getItemsForDisplay()}
      noItemsLabel="Nothing in here"
      addMoreLabel="Add more"
      onItemValueChange={({ basketItemKey, posItemId, config }, _, quantity) =>
        editBasketItem(basketItemKey, posItemId, { ...config, quantity })
      }
      onRemoveItem={({ basketItemKey }) => remove(basketItemKey)}
    />
  );
}

test('each line of the basket has its own limit, and callbacks get its own record', () => {
  resetBasketToDefault();
  sell(buildMenu('ClickAndCollect').items);
  addProduct(1001, 9, { config: { price: 4.5 } });
  renderElementWithBasket(<Basket />);

  fireEvent.press(screen.getByTestId(counterTestIds.increment));
  expect(screen.getByTestId(counterTestIds.currentValue)).toHaveTextContent('10');
  expect(screen.getByText('£45.00')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Remove'));
  expect(screen.getByText('Nothing in here')).toBeOnTheScreen();
  expect(screen.queryByText('Add more')).toBeNull();
});
