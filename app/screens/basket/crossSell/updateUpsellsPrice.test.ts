import type { ShownSection } from '#/ordering/menuSections';
import { updateUpsellsPrice } from '#/screens/basket/crossSell/updateUpsellsPrice';

test('recommends what the menu has a price for, at that price', () => {
  const rows = [
    { posItemId: '1', price: '£1.50' },
    { posItemId: '2', price: '' },
  ];
  const sections = [{ data: rows }] as unknown as ShownSection[];
  const products = ['3', '2', '1'].map((posItemId) => ({ posItemId, name: 'Cola' }));
  expect(updateUpsellsPrice(sections, products)).toEqual([
    { posItemId: '1', name: 'Cola', price: '£1.50' },
  ]);
});
