import { addItemToBasket, setActivePromotion } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { defaultCustomisation, toBasketConfig } from '#/menu/product/customisation';
import { MenuItem } from '#/menu/product/MenuItem';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { MODE_TYPE } from '#/orderState/orderTypes';

import { buildMenu } from '../sandbox/data/menu/buildMenu';

const BURGERS = 10;
const KIDS = 20;

const kidsMealRule = mockDiscountInstance.mock_generateDiscountRule({
  usageLimitPerTransaction: 20,
  conditions: [
    {
      type: 'BUYXGETY',
      categories: { primaryItemCategories: [BURGERS], associatedItemCategories: [KIDS] },
    },
  ],
});

/** Fills the basket with 50 lines, some under a promotion, and returns what adds one more. */
export function fillBasket(): () => void {
  const file = buildMenu(MODE_TYPE.COLLECT);
  const menu = { channel: '', lastModifiedDate: '', menuUrl: '' };
  store.dispatch(menuSlice.setActiveMenu({ ...file, menu }));
  setActivePromotion(kidsMealRule);

  const products = file.items.filter(({ categoryId = 0 }) => [BURGERS, KIDS].includes(categoryId));
  const adders = Array.from({ length: 51 }, (_, index) => {
    const item = new MenuItem(products[index % products.length]);
    const config = toBasketConfig(item, defaultCustomisation(item, 1, 1));
    return () => addItemToBasket(item, config);
  });
  adders.slice(1).forEach((add) => add());
  return adders[0];
}
