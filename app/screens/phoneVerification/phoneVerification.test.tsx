import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { useOtpSkipCounterStore } from '#/core/member/phone/otpSkipCounterStore';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';
import type { PhoneVerificationParams } from '#/navigation/routeParams';
import { CreatePhoneVerificationStack } from '#/navigation/stacks/CreatePhoneVerificationStack';
import { PhoneVerificationProvider } from '#/providers/PhoneVerificationProvider';
import { RecaptchaProvider } from '#/providers/RecaptchaProvider';
import { testIds as success } from '#/screens/phoneVerification/SuccessScreen';
import { testIds as phone } from '#/screens/phoneVerification/ValidatePhoneNumberScreen';
import { testIds as code } from '#/screens/phoneVerification/VerificationCodeScreen';

import { openServices } from '../../../jest/openServices';
import { pressTwice } from '../../../jest/pressTwice';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';

const sandbox = openServices();

beforeEach(() => {
  useOtpSkipCounterStore.getState().clear();
  // React Navigation warns of callbacks in `params`, which can't be stored. They needn't be.
  jest.spyOn(console, 'warn').mockImplementation();
});

const onOtpSuccess = jest.fn();

async function open(params: Partial<PhoneVerificationParams> = {}) {
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: {
        home: () => <Text>Home</Text>,
        [ScreenNames.phoneVerificationStack]: CreatePhoneVerificationStack,
        [ScreenNames.deliveryCheckout]: () => <Text>Checkout</Text>,
      },
    }),
  );
  renderElementWithBasket(
    <RecaptchaProvider>
      <PhoneVerificationProvider>
        <Navigation ref={navigationRef as never} />
      </PhoneVerificationProvider>
    </RecaptchaProvider>,
    {
      settings: { graphql: { userAuthorizerEndpoint: `${sandbox.origin}/dev/graphql/authorizer` } },
    },
  );
  act(() =>
    navigationRef.navigate(ScreenNames.phoneVerificationStack, {
      screen: ScreenNames.validatePhoneNumber,
      params: { otpTriggerSource: 'registration', onOtpSuccess, ...params },
    }),
  );
  await screen.findByTestId(phone.input);
}

const route = () => navigationRef.getCurrentRoute()?.name;

async function send(number: string) {
  const input = screen.getByTestId(phone.input);
  fireEvent.changeText(input, number);
  pressTwice(input, 'submitEditing');
}

async function enter(digits: string) {
  fireEvent.changeText(await screen.findByTestId(code.input), digits);
  fireEvent.press(screen.getByTestId(code.submit));
}

test('the code that a phone is sent proves the number', async () => {
  await open();
  await send('+44 7700 900777');
  await enter('12345');
  await screen.findByText('Verification code must be 6 digits');
  await enter('000000');
  await screen.findByText(/Please enter a valid code/);
  await enter(' 900 777 ');
  await screen.findByTestId(success.button);
  act(() => navigationRef.goBack());
  await enter('900777');
  await screen.findByTestId(success.button);
  const asked = sandbox.control.requests('/dev/graphql/authorizer');
  expect(asked.map(({ body }) => Object(body).operationName)).toEqual([
    'GenerateOTP',
    'VerifyOTP',
    'VerifyOTP',
    'VerifyOTP',
  ]);
  await act(async () => fireEvent.press(screen.getByTestId(success.button)));
  expect(onOtpSuccess).toHaveBeenCalledWith(
    expect.objectContaining({ phoneNumber: '+447700900777', sessionId: expect.any(String) }),
    expect.any(Function),
  );
});

test.each([
  ['right', '900777', 1, /^Your phone number has been verified/],
  ['wrong', '000000', 3, /incorrect code too many times/],
])('a %s code stays so after a lost answer', async (_, digits, tries, end) => {
  await open();
  await send('07700900777');
  for (let count = 1; count < tries; count += 1) {
    await enter(digits);
    await screen.findByText(/Please enter a valid code/);
  }
  const fault = { path: '/dev/graphql/authorizer', operation: 'VerifyOTP' };
  sandbox.control.addFault({ ...fault, drop: 'answer' });
  await enter(digits);
  await screen.findByText(/^Oops, something went wrong/);
  await enter(digits);
  await screen.findByText(end);
});

test('leaving while a code is checked opens nothing', async () => {
  await open();
  await send('07700900777');
  await screen.findByTestId(code.input);
  const path = '/dev/graphql/authorizer';
  sandbox.control.addFault({ path, operation: 'VerifyOTP', delay: 300 });
  await enter('900777');
  await waitFor(() => expect(sandbox.control.requests(path)).toHaveLength(2));
  act(() => navigationRef.goBack());
  await act(() => delay(500));
  expect(route()).toBe(ScreenNames.validatePhoneNumber);
});

test('leaving while the number is saved opens nothing', async () => {
  let leadsOn: boolean | undefined;
  onOtpSuccess.mockImplementationOnce(async (_, isOpen: () => boolean) => {
    await delay(100);
    leadsOn = isOpen();
  });
  await open();
  await send('07700900777');
  await enter('900777');
  fireEvent.press(await screen.findByTestId(success.button));
  act(() => navigationRef.goBack());
  await waitFor(() => expect(leadsOn).toBe(false));
});

test('a code that could not be sent shows an error, and the number stays', async () => {
  await open();
  await send('7700900500');
  await screen.findByText('Error sending OTP. Please try again.');
  expect(screen.getByTestId(phone.input).props.value).toBe('7700900500');
});

test('a number that asks too soon has to wait, another one has not', async () => {
  await open();
  await send('7700 900429');
  await screen.findByText(/^You've tried to request another code too soon/);
  await screen.findByText(/Please wait \d+ seconds/);
  fireEvent.press(screen.getByText('Try a different phone number'));
  await screen.findByText(/try again in \d+s/);
  await send('07700900777');
  expect(screen.queryByText(/try again in/)).toBeNull();
  await screen.findByTestId(code.input);
});

test.each([
  [4, ScreenNames.otpSkipModal],
  [5, 'home'],
])('after %i skips the way back from the checkout’s question is %s', async (skips, shown) => {
  useOtpSkipCounterStore.setState({ numberOfSkips: skips });
  await open({ otpTriggerSource: 'checkout', allowedCountryCodes: ['+44'] });
  act(() => navigationRef.goBack());
  expect(route()).toBe(shown);
  if (shown === 'home') return;
  fireEvent.press(await screen.findByText('Skip & continue'));
  await waitFor(() => expect(route()).toBe(ScreenNames.deliveryCheckout));
});
