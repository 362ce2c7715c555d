import { act, fireEvent, screen } from '@testing-library/react-native';
import { Button } from 'react-native';

import { basketSlice } from '#/basket/basketSlice';
import { getBasketOfferItemAndKey, getBasketRewardItemKey } from '#/basket/totals/basketTotals';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { useUpsellsStore } from '#/menu/upsellRules';
import { navigationRef } from '#/navigation/navigationRef';
import { ChangedYourMindModal } from '#/ordering/itemValidator/ChangedYourMindModal';
import { UpsellPrompt } from '#/ordering/itemValidator/UpsellPrompt';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { OnScreen } from '#/stories/OnScreen';
import { Alert } from '#/ui-kit/components/modals/Alert';

import { addProduct } from '../../../jest/addProduct';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createMembers } from '../../../sandbox/data/members';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import { createUpsells } from '../../../sandbox/data/upsells';

const validations = [{ type: 'MINIMUM_SPEND', value: 15, message: 'Spend more' }];
const burger = { posItemId: '1001', name: 'House Burger', categoryId: 10 };
const offer: ValidatableItem = {
  posItemId: '3001',
  name: 'Meal for Two',
  isOffer: true,
  validations,
};
const reward: ValidatableItem = {
  posItemId: '1190',
  name: 'Free Fries',
  isReward: true,
  validations,
};
const missing = { posItemId: '9999', name: 'Stale Bun' };

const onValid = jest.fn();

const drawRow = jest.fn();

function Row({
  item,
  onPress,
}: {
  item: ValidatableItem;
  onPress: (item: ValidatableItem) => void;
}) {
  drawRow();
  return <Button title="Order" onPress={() => onPress(item)} />;
}

function List({ item }: { item: ValidatableItem }) {
  const { checkItemValidity, ...prompts } = useItemValidator(onValid);
  return (
    <>
      <Row item={item} onPress={checkItemValidity} />
      <ChangedYourMindModal
        modalData={prompts.modalData}
        isModalVisible={prompts.isModalVisibile}
      />
      <UpsellPrompt
        upsellPromptData={prompts.upsellPromptData}
        isUpsellPromptVisible={prompts.isUpsellPromptAvailable}
      />
      <Alert {...useAlert()} />
    </>
  );
}

const openList = (item: ValidatableItem, features: RemoteFeatures = {}) =>
  renderElementWithBasket(
    <AlertProvider>
      <OnScreen container={navigationRef}>
        <List item={item} />
      </OnScreen>
    </AlertProvider>,
    { features },
  );

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function press(text: string) {
  fireEvent.press(screen.getByText(text));
  pass(1000);
}

const addOffer = () => addProduct(3002, 1, { item: { isOffer: true } });
const addReward = () => addProduct(1290, 1, { item: { isReward: true } });
const addDiscount = () =>
  void store.dispatch(
    basketSlice.addDiscountToBasket(mockDiscountInstance.mock_generateDiscountInstance()),
  );

beforeEach(() => {
  jest.useFakeTimers();
  onValid.mockClear();
  store.dispatch(userSlice.logout());
  store.dispatch(basketSlice.resetBasket());
  const menu = { channel: '', lastModifiedDate: '', menuUrl: '' };
  store.dispatch(menuSlice.setActiveMenu({ ...buildMenu('ClickAndCollect'), menu }));
  useUpsellsStore.setState({ upsells: createUpsells() });
});
afterEach(() => jest.useRealTimers());

test.each<[string, ValidatableItem, () => void, object]>([
  ['a product', burger, addDiscount, { posItemId: '1001', isOffer: false, isReward: false }],
  ['an offer', offer, addReward, { posItemId: '3001', validations, discountsToRemove: [] }],
  ['a reward', reward, addDiscount, { posItemId: '1190', isReward: true, validations }],
  ['what the list knows to be sold', { ...missing, isInMenu: true }, addOffer, {}],
])('%s opens at once', (_, item, fillBasket, params) => {
  fillBasket();
  openList(item);
  fireEvent.press(screen.getByText('Order'));
  expect(onValid).toHaveBeenCalledWith(expect.objectContaining(params));
});

test.each([
  ['a second reward', reward, [addReward], /chosen your reward/, 'Choose a different item'],
  ['a second offer', offer, [addOffer], /chosen your offer/, 'Continue'],
  ['an offer beside a discount', offer, [addOffer, addDiscount], /remove the discount/, 'Continue'],
])('%s opens only after a yes, with what it replaces', (_, item, fillBasket, question, yes) => {
  fillBasket.forEach((add) => add());
  openList(item);
  press('Order');
  expect(screen.getByText(question)).toBeOnTheScreen();
  fireEvent.press(screen.getByLabelText('Close'));
  pass(1000);
  expect(screen.queryByText(question)).toBeNull();
  expect(onValid).not.toHaveBeenCalled();

  press('Order');
  fireEvent.press(screen.getByText(yes));
  expect(onValid).not.toHaveBeenCalled();
  pass(1000);
  const old = item.isReward ? getBasketRewardItemKey() : getBasketOfferItemAndKey();
  expect(onValid).toHaveBeenCalledTimes(1);
  expect(onValid).toHaveBeenCalledWith(
    expect.objectContaining({
      posItemId: item.posItemId,
      itemToRemove: old?.key,
      validations,
      ...(item.isOffer && { discountsToRemove: store.getState().Basket.discounts }),
    }),
  );
});

test('what the restaurant lacks leads guests to sign-up where offers are shown to them', () => {
  openList(missing, { enableLoggedOutOffersMenu: 'true' });
  press('Order');
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.signUp,
    params: { goBack: true },
  });

  act(() => void navigationRef.goBack());
  act(() => void store.dispatch(userSlice.setUser(createMembers()[0].user)));
  press('Order');
  press('Go back to home');
  expect(screen.queryByText(/unable to add the product/)).toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe('piece');
  expect(onValid).not.toHaveBeenCalled();
});

test('a second press soon after the first neither opens nor reports anything', () => {
  const { events } = openList(burger);
  fireEvent.press(screen.getByText('Order'));
  const reported = events.length;
  pass(300);
  fireEvent.press(screen.getByText('Order'));
  expect(onValid).toHaveBeenCalledTimes(1);
  expect(events).toHaveLength(reported);

  pass(300);
  fireEvent.press(screen.getByText('Order'));
  expect(onValid).toHaveBeenCalledTimes(2);
});

describe('an upgrade', () => {
  const features = { upsellPrompt: 'true' };

  test('opens in the category of the product that was pressed', () => {
    openList(burger, features);
    drawRow.mockClear();
    press('Order');
    expect(screen.getByText('MAKE IT A MEAL?')).toBeOnTheScreen();
    // A long menu would be drawn anew beneath the question.
    expect(drawRow).not.toHaveBeenCalled();
    press('Upgrade for £1.49');
    expect(onValid).toHaveBeenCalledWith(
      expect.objectContaining({ posItemId: '1501', permutedCategoryId: 10 }),
    );
  });

  test('can be refused', () => {
    openList(burger, features);
    press('Order');
    press('No, thanks');
    expect(onValid).toHaveBeenLastCalledWith(expect.objectContaining({ posItemId: '1001' }));
  });

  test('that costs money never takes the place of a free reward', () => {
    openList(reward, features);
    press('Order');
    expect(onValid).toHaveBeenCalledWith(
      expect.objectContaining({ posItemId: '1190', isReward: true, validations }),
    );
  });

  test.each([
    ['the restaurant lacks', '9999'],
    ['is a disruptive item while those are off', '1050'],
  ])('that %s is not offered', (_, promptPosItem) => {
    useUpsellsStore.setState({
      upsells: [{ sourcePosItem: '1001', promptPosItem, promptTitle: 'Go large' }],
    });
    openList(burger, features);
    press('Order');
    expect(onValid).toHaveBeenCalledTimes(1);
  });
});
