import { addFeeLines } from '#/basket/totals/depositFees';

import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

test('each kind of deposit is one line of the order, counted over singles and meals', () => {
  const { items } = buildMenu('ClickAndCollect');
  const feeGone = { drsPosItemId: 'gone' };
  const menu = items.map((item) => (item.posItemId === '1203' ? { ...item, ...feeGone } : item));
  const lines = [
    { type: 'Single', posItemId: 1251, quantity: 1 },
    { type: 'Single', posItemId: 1201, quantity: 1 },
    { type: 'Single', posItemId: 1203, quantity: 1 },
    // The delivery service wants ids as texts, and a meal can hold what the menu no longer has.
    {
      type: 'Meal',
      posItemId: '1501',
      quantity: 2,
      components: [{ posItemId: '1202' }, { posItemId: null }],
    },
  ];
  expect(addFeeLines(lines, menu)).toEqual([
    ...lines,
    expect.objectContaining({ posItemId: '8002', price: 0.2, quantity: 1, isOffer: false }),
    expect.objectContaining({ posItemId: '8001', price: 0.2, quantity: 3, isOffer: false }),
  ]);
});
