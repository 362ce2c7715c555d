import { fireEvent, screen } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { navigationRef } from '#/navigation/navigationRef';
import { AlertProvider } from '#/providers/AlertProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { Discount } from '#/screens/basket/discounts/Discount';
import { DiscountSelectionScreen } from '#/screens/basket/discounts/DiscountSelectionScreen';
import { OnScreen } from '#/stories/OnScreen';

import { addProduct, sell } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { createMembers } from '../../../../sandbox/data/members';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';
import { createFeatures } from '../../../../sandbox/data/remoteConfig';

const { mock_generateDiscountInstance: instance } = mockDiscountInstance;
const [{ user: robin }] = createMembers();

function draw(discountInstances: DiscountInstance[] = [instance()]) {
  return renderElementWithBasket(
    <AlertProvider>
      <OnScreen container={navigationRef}>
        <Discount />
      </OnScreen>
      <AlertHost />
    </AlertProvider>,
    { features: createFeatures(), discounts: { discountInstances } },
  );
}

const press = (text: string) => fireEvent.press(screen.getByText(text));

beforeEach(() => {
  resetBasketToDefault();
  sell(buildMenu('ClickAndCollect').items);
  store.dispatch(userSlice.setUser(robin));
  addProduct(1001);
});

test('a discount is applied at once, and taken out only after a question', () => {
  const { events } = draw();
  press('Apply discount');
  expect(screen.getByText('Blue light discount Active')).toBeOnTheScreen();

  press('Remove');
  press('Cancel');
  expect(screen.getByText('Blue light discount Active')).toBeOnTheScreen();

  press('Remove');
  press('Remove discount');
  expect(screen.getByText('Do you have a discount?')).toBeOnTheScreen();
  expect(events.map(([name]) => name)).toContain('remove_discount');
});

test('a discount takes the place of an offer when the customer agrees', () => {
  addProduct(3001, 1, { item: { isOffer: true } });
  draw();
  press('Apply discount');
  press('Cancel');
  expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(2);

  press('Apply discount');
  press('Continue adding discount');
  expect(screen.getByText('Blue light discount Active')).toBeOnTheScreen();
  expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(1);
});

test.each([
  ['no discount', []],
  ['one for the counter only', [instance({ discountType: 'STUDENT' })]],
])('a member with %s is led to those for the app', (_, instances) => {
  draw(instances);
  press('Apply discount');
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.discountSelection);
});

test('only discounts that are on and work in the app are on offer', () => {
  const features = { ...createFeatures(), discounts: { employee: 'true', student: 'true' } };
  renderElementWithBasket(
    <OnScreen>
      <DiscountSelectionScreen />
    </OnScreen>,
    { features },
  );
  const names = screen.getAllByRole('button').map((row) => row.props.testID);
  expect(names).toEqual(['DiscountSelection:AvailableListItem_STAFF']);
});
