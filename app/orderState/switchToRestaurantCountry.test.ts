import { act, renderHook } from '@testing-library/react-native';

import { store } from '#/core/globalStore/store';
import { buildV10Menu } from '#/menu/buildMenu';
import { setMenuOfMode } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useActiveMenu } from '#/orderState/bothMenus/useActiveMenu';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { switchToRestaurantCountry } from '#/orderState/switchToRestaurantCountry';

import { buildMenu } from '../../sandbox/data/menu/buildMenu';

test('a menu that came before its country is priced in its money', async () => {
  const metadata = { channel: '', lastModifiedDate: '', menuUrl: '' };
  const menu = { ...buildMenu(MODE_TYPE.COLLECT), menu: metadata };
  store.dispatch(menuSlice.setActiveMenu(menu));
  store.dispatch({ type: 'V10_MENU', value: buildV10Menu(menu, MODE_TYPE.COLLECT) });
  useOrderModeAndServiceTypeStore.getState().setModeType(MODE_TYPE.COLLECT);
  setMenuOfMode(MODE_TYPE.COLLECT, menu);
  const { result } = renderHook(useActiveMenu);
  const getPrices = () =>
    [result.current.activeMenu?.sortedMenu, store.getState().Restaurant.V10Menu.menuData].map(
      (sections) => sections?.[0].data[0].price,
    );
  expect(getPrices()).toEqual(['£4.50', '£4.50']);

  await act(() => switchToRestaurantCountry('IE'));
  expect(getPrices()).toEqual(['€4.50', '€4.50']);
});
