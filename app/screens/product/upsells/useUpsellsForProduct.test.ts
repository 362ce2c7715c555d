import { buildV10Menu } from '#/menu/buildMenu';
import { findUpsells } from '#/screens/product/upsells/useUpsellsForProduct';

import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

const file = buildMenu('ClickAndCollect');
const menu = buildV10Menu(
  { ...file, menu: { channel: '', lastModifiedDate: '', menuUrl: '' } },
  'ClickAndCollect',
);
const withoutDips = menu.products.filter(({ name }) => !name.includes('Dip'));

test.each([
  ['a product, by its category', menu, '1001', false, ['1101', '1201', '1121']],
  ['a product of its own', menu, '1108', false, ['1121', '1122', '1123']],
  ['an offer outside the menu’s sections', menu, '3002', true, ['1121', '1402']],
  ['an offer that is listed as a product, too', menu, '1001', true, []],
  ['what has left the menu', { ...menu, products: withoutDips }, '1108', false, []],
  ['no menu', { products: [] }, '1001', false, []],
])('upsells for %s', (_, onMenu, posItemId, hasOwnOnly, ids) => {
  const found = findUpsells(onMenu, posItemId, hasOwnOnly);
  expect(found.map((upsell) => upsell.posItemId)).toEqual(ids);
});
