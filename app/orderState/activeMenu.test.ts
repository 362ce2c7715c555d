import { FeatureUtils } from '#/core/config/features/FeatureUtils';
import { store } from '#/core/globalStore/store';
import type { MenuProduct, RestaurantMenu } from '#/menu/menuTypes';
import { getProductByPosItemId } from '#/menu/productLookup';
import { getActiveMenuCategoriesAdapter, getActiveMenuItemsAdapter } from '#/orderState/activeMenu';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';

const product = (name: string, posItemId = '1', type = 'Single'): MenuProduct => ({
  name,
  posItemId,
  type,
  objectKey: name,
});

const menu = (name: string): RestaurantMenu => ({
  categories: [{ categoryId: 1, name }],
  items: [product(name)],
  menu: { channel: 'ClickAndCollect', lastModifiedDate: '', menuUrl: '' },
});

beforeEach(() => {
  store.dispatch(menuSlice.setActiveMenu(menu('in the global store')));
  useMenuStore.getState().setCollectRestaurantMenu(menu('collect'));
});
afterEach(() => useMenuStore.getState().reset());

test.each<[unknown, 'ClickAndCollect' | 'Delivery' | undefined, string | undefined]>([
  ['true', 'ClickAndCollect', 'collect'],
  ['true', 'Delivery', undefined],
  ['true', undefined, undefined],
  ['false', 'ClickAndCollect', 'in the global store'],
  ['TRUE', 'ClickAndCollect', 'in the global store'],
  [true, 'ClickAndCollect', 'in the global store'],
])('with state saving %p and mode %s', (enableMenuStateSaving, modeType, name) => {
  FeatureUtils.updateFeatures({ enableMenuStateSaving });
  useOrderModeAndServiceTypeStore.setState({ modeType });

  expect(getActiveMenuItemsAdapter()?.[0]?.name).toBe(name);
  expect(getActiveMenuCategoriesAdapter(store.getState())?.[0]?.name).toBe(name);
});

test('a till item is found by text or number, as a meal where there is one', () => {
  const items = [product('burger'), product('burger meal', '1', 'Meal'), product('cola', '2')];
  expect(getProductByPosItemId(items, 1)?.name).toBe('burger meal');
  expect(getProductByPosItemId(items, '2')?.name).toBe('cola');
  expect(getProductByPosItemId(items, undefined)).toBeNull();
  expect(getProductByPosItemId(undefined, 1)).toBeNull();
});
