import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { openNestedRoute } from '#/navigation/actions/openNestedRoute';
import { navigationRef } from '#/navigation/navigationRef';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { AlertContext } from '#/providers/AlertProvider';
import type { AlertContextValue } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { useHeroPress } from '#/screens/home/hero/useHeroPress';
import { resetItemPressed } from '#/screens/home/resetItemPressed';

import { appRoutes, placeholders } from '../../../../jest/appRoutes';
import { basketLine } from '../../../../jest/basketLine';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';

const seen = { drawers: 0, alerts: 0 };
const next: { card?: HeroCard } = {};

function Home() {
  const press = useHeroPress({
    onResetItemPressed: resetItemPressed,
    setIsOrderModalVisible: () => void seen.drawers++,
  });
  return <Text onPress={() => next.card && press(next.card)}>Card</Text>;
}

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: { [ScreenNames.home]: Home },
    [ScreenNames.tabOffers]: placeholders(ScreenNames.rewardsAndOffers),
    [ScreenNames.tabOrder]: placeholders(ScreenNames.menu, ScreenNames.product),
  },
  placeholders(ScreenNames.signUp),
);

const alerts = { displayActivateEmailAlert: () => void seen.alerts++ };

const category = { goToMenuCategory: 'Kids' };
const product = { id: '1' };
const member = { checkEmail: true };
const unverified = { checkEmail: false };

beforeEach(() => {
  Object.assign(seen, { drawers: 0, alerts: 0 });
  resetBasketToDefault();
  resetItemPressed();
  const items = [{ name: 'One', type: 'Single', objectKey: '1', posItemId: '1', price: '5' }];
  store.dispatch(menuSlice.setActiveMenu({ items }));
});

test.each([
  ['a product, empty basket', false, null, product, 0, ScreenNames.home, 1, '1', 'hero_product'],
  [
    'a product, filled basket',
    false,
    null,
    product,
    1,
    ScreenNames.product,
    0,
    '1',
    'hero_product',
  ],
  [
    'a category, empty basket',
    false,
    null,
    category,
    0,
    ScreenNames.home,
    1,
    'Kids',
    'hero_category',
  ],
  [
    'a category, filled basket',
    false,
    null,
    category,
    1,
    ScreenNames.menu,
    0,
    'Kids',
    'hero_category',
  ],
  [
    'an offer, for a member',
    true,
    member,
    product,
    1,
    ScreenNames.rewardsAndOffers,
    0,
    undefined,
    undefined,
  ],
  [
    'one that names a category',
    true,
    member,
    category,
    0,
    ScreenNames.rewardsAndOffers,
    0,
    undefined,
    undefined,
  ],
  [
    'one that names a category, for a guest',
    ...([
      true,
      null,
      category,
      0,
      ScreenNames.signUp,
      0,
      undefined,
      'offer_in_hero_carousel',
    ] as const),
  ],
  [
    'an offer, before the e-mail is confirmed',
    ...([
      true,
      unverified,
      product,
      0,
      ScreenNames.home,
      0,
      '1',
      'offer_in_hero_carousel',
    ] as const),
  ],
  [
    'an offer, for a guest with a filled basket',
    ...([true, null, product, 1, ScreenNames.signUp, 0, '1', 'offer_in_hero_carousel'] as const),
  ],
] as const)('%s', (_, isOffer, user, extras, quantity, route, drawers, wish, event) => {
  store.dispatch(
    user ? userSlice.setUser({ externaluserid: 'member', ...user }) : userSlice.logout(),
  );
  const { item, config } = basketLine(1, 5);
  if (quantity > 0) addItemToBasket(item, config);
  const { events } = renderElementWithBasket(
    <AlertContext value={alerts as unknown as AlertContextValue}>
      <NavigationContainer ref={navigationRef} onUnhandledAction={openNestedRoute}>
        <Screens />
      </NavigationContainer>
    </AlertContext>,
  );

  next.card = { image: 'a', imageAspectRatio: 1, isOffer, extras };
  fireEvent.press(screen.getByText('Card'));

  const { goToProduct, goToMenuCategory } = useFindRestaurantStore.getState();
  expect(navigationRef.getCurrentRoute()?.name).toBe(route);
  expect(seen).toEqual({ drawers, alerts: user === unverified ? 1 : 0 });
  expect(goToProduct?.posItemId ?? goToMenuCategory ?? undefined).toBe(wish);
  expect(events.at(-1)?.[0]).toBe(event);
});
