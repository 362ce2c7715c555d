import { createStaticNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ScrollView, Text } from 'react-native';

import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { buildV10Menu } from '#/menu/buildMenu';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { ListMenu } from '#/screens/menu/list/ListMenu';
import { testIds } from '#/screens/menu/list/MenuScroll';

import { sell } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

function ProductPage() {
  return <Text>{`Product ${JSON.stringify(useRoute().params)}`}</Text>;
}

const headerItems = [<Text key="restaurant">High Street</Text>];

function openMenu(features: Record<string, string> = {}) {
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screens: {
        [ScreenNames.menu]: () => <ListMenu headerItems={headerItems} />,
        [ScreenNames.product]: ProductPage,
      },
    }),
  );
  return renderElementWithBasket(<Navigation />, {
    features: { enableSearchV1: 'true', enableDisruptiveItems: 'true', ...features },
  });
}

const NOON_ON_MONDAY = new Date('2026-01-12T12:00:00Z');

beforeEach(() => {
  jest.useFakeTimers({ now: NOON_ON_MONDAY });
  const metadata = { channel: '', lastModifiedDate: '', menuUrl: '' };
  const menu = { ...buildMenu(MODE_TYPE.COLLECT), menu: metadata };
  sell(menu.items);
  store.dispatch({ type: 'V10_MENU', value: buildV10Menu(menu, MODE_TYPE.COLLECT) });
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const search = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Search our menu'), text);

test('a search shows what it has found in place of the menu, from the third letter on', async () => {
  const { events } = openMenu();
  search('ch');
  expect(screen.getByText('House Burger')).toBeTruthy();

  search('chicken');
  expect(screen.queryByText('House Burger')).toBeNull();
  expect(screen.getByText('Crispy Chicken Burger')).toBeTruthy();
  await pass(300);
  expect(events).toContainEqual([
    'menu_search',
    expect.objectContaining({ search_results: 'chicken' }),
  ]);

  search('nothing like it');
  expect(screen.getByText('No search results found')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('Clear'));
  expect(screen.getByText('House Burger')).toBeTruthy();
});

test('a press on what was found opens the product, with its category for the reports', async () => {
  const { events } = openMenu();
  search('doughnut');
  fireEvent.press(screen.getByText('Iced Doughnut'));
  await pass(1000);
  expect(screen.getByText(/^Product .*"posItemId":"1403"/)).toBeTruthy();
  expect(events.map(([name]) => name)).toContain('filtered_menu_item_click');
});

test('a lunch product can be had until lunch is over, though the menu stays open', async () => {
  openMenu();
  const lunch = screen.getByRole('button', { name: /Lunch Burger/ });
  expect(lunch).toBeEnabled();
  await pass(4 * 60 * 60 * 1000);
  expect(lunch).toBeDisabled();
});

test('disruptive items are nowhere on the menu while the feature is switched off', async () => {
  openMenu({ enableDisruptiveItems: 'false' });
  expect(screen.queryByText('Lunch Burger')).toBeNull();
  search('lunch burger');
  expect(screen.queryByText('Lunch Burger')).toBeNull();
});

/** The restaurant, "Burgers", "Burger meals" and so on. */
function layOutRows() {
  const layout = { height: 300, width: 390 };
  screen
    .getByTestId(testIds.verticalScroll)
    .findAll(({ type, props }) => typeof type === 'string' && props.onLayout)
    .forEach((row) => fireEvent(row, 'layout', { nativeEvent: { layout } }));
}

test('the categories stay on show when a product covers the menu while it still scrolls', () => {
  openMenu();
  layOutRows();
  const scroll = (height: number) =>
    fireEvent.scroll(screen.getByTestId(testIds.verticalScroll), {
      nativeEvent: { contentOffset: { x: 0, y: 900 }, layoutMeasurement: { height, width: 390 } },
    });
  scroll(600);
  scroll(0);
  expect(screen.getByRole('button', { name: 'Treats' })).toBeOnTheScreen();
});

test('a category chosen on the home screen is shown once the rows before it are drawn', async () => {
  const scrollTo = jest.spyOn(ScrollView.prototype as unknown as ScrollView, 'scrollTo');
  const wraps = { y: 3 * 300 - 60 };
  setOrderType(MODE_TYPE.COLLECT);
  const { events } = openMenu();
  const wish = (category: string, mode: string | null = null) =>
    act(() => {
      useFindRestaurantStore.getState().setgoToOnSpecificOrderMode(mode);
      useFindRestaurantStore.getState().setGoToMenuCategory(category);
    });

  wish('wraps', MODE_TYPE.DELIVERY);
  wish('soups (cold)');
  await pass(1000);
  expect(events).toEqual([]);

  wish('wraps');
  await pass(1000);
  expect(scrollTo).not.toHaveBeenCalledWith(wraps);

  layOutRows();
  await pass(1000);
  expect(scrollTo).toHaveBeenCalledWith(wraps);
  expect(useFindRestaurantStore.getState().goToMenuCategory).toBeNull();
});
