import { createStaticNavigation, useRoute } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { ScreenNames } from '#/core/ScreenNames';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { ViewBasketButton } from '#/screens/menu/ViewBasketButton';

import { basketLine } from '../../../jest/basketLine';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';

const showNoConnectionAlert = jest.fn();

const Page = () => <Text>{`This is ${useRoute().name}`}</Text>;

function openMenu(collect = 'true', isConnected = true) {
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screens: {
        [ScreenNames.menu]: ViewBasketButton,
        [ScreenNames.basket]: Page,
        [ScreenNames.serviceTypeSelect]: Page,
      },
    }),
  );
  const connection = { isConnected, checkIfIsConnected: () => isConnected, showNoConnectionAlert };
  renderElementWithBasket(
    <NetworkConnectionContext value={connection}>
      <Navigation />
    </NetworkConnectionContext>,
    { features: { collect } },
  );
}

function fillBasket() {
  for (const quantity of [1, 2, 2]) {
    const { item, config } = basketLine(quantity, 5, quantity);
    addItemToBasket(item, config);
  }
}

afterEach(() => act(resetBasketToDefault));

test('the button tells what is in the basket, and is there only with something in it', () => {
  openMenu();
  expect(screen.queryByRole('button')).toBeNull();
  act(fillBasket);
  expect(screen.getByRole('button')).toHaveTextContent('5View Basket£25.00');
});

test('without ordering by phone it says so, and no more', () => {
  fillBasket();
  openMenu('false');
  const name = 'Mobile ordering currently unavailable';
  expect(screen.getByRole('button', { name })).toBeDisabled();
});

test.each([
  ['the basket', 'TakeAway', ScreenNames.basket],
  ['the service type first, where that is open', undefined, ScreenNames.serviceTypeSelect],
] as const)('it leads to %s', async (_, serviceType, route) => {
  fillBasket();
  setOrderType('ClickAndCollect', serviceType);
  openMenu();
  fireEvent.press(screen.getByRole('button'));
  expect(await screen.findByText(`This is ${route}`)).toBeTruthy();
});

test('without a connection it only says so', () => {
  fillBasket();
  openMenu('true', false);
  fireEvent.press(screen.getByRole('button'));
  expect(showNoConnectionAlert).toHaveBeenCalled();
  expect(screen.queryByText(/This is/)).toBeNull();
});
