import { NavigationContainer } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { links } from '#/core/platform/otherApps/links';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { openNestedRoute } from '#/navigation/actions/openNestedRoute';
import { getLinkedState } from '#/navigation/deepLinks/getLinkedState';
import { navigationRef } from '#/navigation/navigationRef';
import type { ScreenProps } from '#/navigation/routeParams';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { useHomeLinks } from '#/screens/home/useHomeLinks';

import { appRoutes, placeholders } from '../../../jest/appRoutes';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createMembers } from '../../../sandbox/data/members';

function Home({ route }: ScreenProps<ScreenNames.home>) {
  useHomeLinks(route.params);
  return null;
}

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: { [ScreenNames.home]: Home },
    [ScreenNames.tabOrder]: placeholders(
      ScreenNames.menu,
      ScreenNames.product,
      ScreenNames.categorisedMenuProduct,
    ),
  },
  placeholders(ScreenNames.signUp),
);

/** Starts the app by a link. */
async function follow(link: string) {
  renderElementWithBasket(
    <NavigationContainer
      ref={navigationRef}
      initialState={getLinkedState(link)}
      onUnhandledAction={openNestedRoute}
    >
      <Screens />
    </NavigationContainer>,
  );
  await act(() => delay(0));
}

const currentRoute = () => navigationRef.getCurrentRoute()?.name;

test.each([
  ['home?forwardLink=/delivery/menu/product/1003', ScreenNames.product],
  ['home?forwardLink=/delivery/menu/category/3', ScreenNames.categorisedMenuProduct],
  ['home?triggerLogIn=true', ScreenNames.signUp],
])('%s leads to %s at the start', async (link, route) => {
  setOrderType('Delivery');
  await follow(link);
  expect(currentRoute()).toBe(route);
});

test('a member is not asked to sign in', async () => {
  store.dispatch(userSlice.setUser(createMembers()[0].user));
  await follow('home?triggerLogIn=true');
  expect(currentRoute()).toBe(ScreenNames.home);
  act(() => void store.dispatch(userSlice.logout()));
});

test('the delivery search finishes a link by itself, once there is an address', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  setOrderType('ClickAndCollect');
  await follow('home?forwardLink=/delivery/menu/product/1003');
  expect(openURL).toHaveBeenCalledWith('doduzar://delivery/menu/product/1003');

  act(() => setOrderType('Delivery'));
  await act(() => delay(0));
  expect(currentRoute()).toBe(ScreenNames.home);
});
