import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { DiscountsProvider } from '#/discounts/DiscountsProvider';
import { navigationRef } from '#/navigation/navigationRef';
import { AlertProvider } from '#/providers/AlertProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { DiscountHomeScreen } from '#/screens/discounts/DiscountHomeScreen';
import { DiscountScreen } from '#/screens/discounts/DiscountScreen';

import { MemberApp } from '../../../jest/MemberApp';
import { openKeyboard } from '../../../jest/openKeyboard';
import { openServices } from '../../../jest/openServices';
import { pressTwice } from '../../../jest/pressTwice';
import { signIn } from '../../../jest/signIn';

const sandbox = openServices();

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.discounts]: DiscountHomeScreen,
      [ScreenNames.staffDiscount]: DiscountScreen,
      [ScreenNames.blueLightDiscount]: DiscountScreen,
      [ScreenNames.discountApply]: DiscountScreen,
      [ScreenNames.basket]: () => <Text>Basket</Text>,
    },
  }),
);

const press = async (text: string) => fireEvent.press(await screen.findByText(text));
/** Types until the text stays, as a form that is still loading replaces its fields. */
const type = (placeholder: RegExp, text: string) =>
  waitFor(() => {
    fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
    expect(screen.getByDisplayValue(text)).toBeVisible();
  });

const path = '/dev/graphql/discounts';

async function open() {
  await signIn(sandbox);
  render(
    <MemberApp>
      <DiscountsProvider>
        <AlertProvider>
          <Navigation ref={navigationRef as never} />
          <AlertHost />
        </AlertProvider>
      </DiscountsProvider>
    </MemberApp>,
  );
}

test('a member gives a discount up and adds another though the answers are lost', async () => {
  sandbox.control.addFault({ path, operation: 'deactivateDiscountInstance', drop: 'answer' });
  sandbox.control.addFault({ path, operation: 'addDiscountInstance', drop: 'answer' });
  await open();
  await press('Blue Light Card discount active');
  await screen.findByText('BL12345');
  await press('Deactivate discount');
  await type(/Blue Light Card ID/, 'BLUE0001');
  await type(/last name/, 'Ashdown');
  await press('Submit');
  await screen.findByText('Discount added!');
});

test('a member gives a discount up, adds others, and hears what came of them', async () => {
  await open();
  await press('Blue Light Card discount active');
  await screen.findByText('BL12345');
  await press('Deactivate discount');

  await type(/Blue Light Card ID/, 'BLUE0001   ');
  await press('Submit');
  await screen.findByText('Please enter your last name');
  await type(/last name/, 'Ashdown ');
  const operation = 'addDiscountInstance';
  sandbox.control.addFault({ path, operation, delay: 300 });
  pressTwice(await screen.findByText('Submit'));
  act(() => navigationRef.goBack());
  await screen.findByText('Discount added!');
  const added = sandbox.control
    .requests(path)
    .filter(({ body }) => Object(body).operationName === operation);
  expect(added).toMatchObject([
    { body: { variables: { discountId: 'BLUE0001', surname: 'Ashdown' } } },
  ]);
  await press('Ok');

  // The service refuses a second discount.
  await press('Apply Staff discount');
  await type(/Staff ID/, 'STAFF01');
  const aboveKeyboard = await openKeyboard();
  aboveKeyboard.getByPlaceholderText(/Staff ID/);
  aboveKeyboard.getByText('Submit');
  await press('Submit');
  await press('Try again');
  const { discountInstances } = sandbox.control.world();
  discountInstances.length = 0;
  await press('Submit');
  await press('Go to discounts');

  // The list is loaded once more, and a late answer would bring the discount back.
  await screen.findByText('Staff discount active');
  discountInstances.length = 0;
  const params = { discountType: 'STAFF', returnToBasket: true } as const;
  act(() => navigationRef.navigate(ScreenNames.discountApply, params));
  await type(/Staff ID/, 'STAFF02');
  await press('Submit');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.basket));
  expect(JSON.stringify(store.getState())).toContain('STAFF02');
});
