import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { store } from '#/core/globalStore/store';
import { MemberProvider } from '#/core/member/MemberProvider';
import { getPermanentToken, getTempSsoUser, removeTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { links } from '#/core/platform/otherApps/links';
import { appleSignIn } from '#/core/platform/signIn/appleSignIn';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { secureStorage } from '#/core/platform/storage/secureStorage';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { RecaptchaProvider } from '#/providers/RecaptchaProvider';
import {
  ForgotPasswordScreen,
  testIds as newPassword,
} from '#/screens/signIn/ForgotPasswordScreen';
import { attemptsOf } from '#/screens/signIn/login/loginAttempts';
import { SignUpFormScreen, testIds as form } from '#/screens/signIn/registration/SignUpFormScreen';
import { SignInEmailScreen, testIds } from '#/screens/signIn/SignInEmailScreen';
import { SignUpScreen } from '#/screens/signIn/SignUpScreen';

import { openServices } from '../../../jest/openServices';
import { pressTwice } from '../../../jest/pressTwice';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';

const LOGIN = '/dev/api/v1/members/login';

const sandbox = openServices();

beforeEach(async () => {
  jest.restoreAllMocks();
  store.dispatch(userSlice.logout());
  await removeTokens();
  await attemptsOf('member@example.test').clear();
});

const newcomer = { registrationDetails: { signUpType: 'email' } } as const;

function OpenAlert() {
  const { alert, closeAlert } = useAlert();
  return (
    <Text testID="alert" onPress={() => closeAlert({ invokeActionCallback: true })}>
      {alert?.message ?? alert?.type}
    </Text>
  );
}

async function open(route: ScreenNames.signUp | ScreenNames.signInEmail | ScreenNames.signUpEmail) {
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screenOptions: { headerShown: false },
      screens: {
        home: () => <Text>Home</Text>,
        [ScreenNames.signUp]: SignUpScreen,
        [ScreenNames.signInEmail]: SignInEmailScreen,
        [ScreenNames.signUpEmail]: SignUpFormScreen,
        [ScreenNames.forgotPassword]: ForgotPasswordScreen,
      },
    }),
  );
  renderElementWithBasket(
    <AlertProvider>
      <RecaptchaProvider>
        <MemberProvider>
          <Navigation ref={navigationRef as never} />
        </MemberProvider>
      </RecaptchaProvider>
      <OpenAlert />
    </AlertProvider>,
    {
      discounts: { refetch: jest.fn() },
      features: { enablePhoneVerification: 'false' },
      settings: { graphql: { memberEndpoint: `${sandbox.origin}/dev/graphql/member` } },
    },
  );
  act(() =>
    route === ScreenNames.signUpEmail
      ? navigationRef.navigate(route, newcomer)
      : navigationRef.navigate(route),
  );
}

const type = (id: string, text: string) => fireEvent.changeText(screen.getByTestId(id), text);

async function logIn(email: string, password = 'Sandbox-1') {
  type(testIds.emailInput, email);
  type(testIds.passwordInput, password);
  pressTwice(screen.getByTestId(testIds.loginButton));
}

const route = () => navigationRef.getCurrentRoute()?.name;
const alert = () => screen.getByTestId('alert').props.children;

test('three wrong passwords lock an address for ten minutes', async () => {
  await open(ScreenNames.signInEmail);
  // A phone's keyboard puts a blank behind an address that it suggests.
  for (const [blank, message] of [
    ['', '2 attempt'],
    [' ', '1 attempt'],
    ['', 'in 10 minutes'],
  ]) {
    await logIn(`member@example.test${blank}`, 'wrong');
    await screen.findByText(new RegExp(message));
  }
  await logIn('member@example.test');
  await waitFor(() => expect(screen.getByTestId(testIds.loginButton)).not.toBeBusy());
  expect(screen.getByText(/in 10 minutes/)).toBeVisible();
  expect(sandbox.control.requests(LOGIN)).toHaveLength(3);

  const later = Date.now() + 600_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  // Old failures that can't be deleted must not keep the member out.
  jest.spyOn(keyValueStorage, 'multiRemove').mockRejectedValueOnce(new Error('Full'));
  await logIn('member@example.test ');
  await waitFor(() => expect(route()).toBe('home'));
  expect(userSlice.getUser(store.getState())?.externaluserid).toBe('M1001');
  expect(await getPermanentToken()).toBe('permanent-token-M1001');
});

test.each([
  ['three wrong ones signs in', 3, 'Email sent', 'Home'],
  ['three signs in, though the answer about its e-mail is lost', 3, /^Oops/, 'Home'],
  ['nine keeps the address locked', 9, 'Email sent', /^Account locked/],
])('a new password after %s', async (_, failures, answer, end) => {
  const email = 'member@example.test';
  const newPasswordCall = '/dev/api/v1/members/forgotpassword';
  if (answer !== 'Email sent') sandbox.control.addFault({ path: newPasswordCall, drop: 'answer' });
  for (let count = 0; count < failures; count += 1) await attemptsOf(email).add();
  await open(ScreenNames.signInEmail);
  await logIn(email);
  const refusal = /^(Too many login attempts|Account locked)/;
  await screen.findByText(refusal);
  fireEvent.press(screen.getByTestId(testIds.forgotPassword));
  expect((await screen.findByTestId(newPassword.email)).props.value).toBe(email);
  type(newPassword.email, `${email} `);
  fireEvent.press(screen.getByTestId(newPassword.submit));
  await screen.findByText(answer);
  act(() => navigationRef.goBack());
  expect(screen.queryByText(refusal)).toBeNull();
  await logIn(email);
  await screen.findByText(end);
});

test.each([
  ['whose address isn’t confirmed', 'new@example.test', 'home', 'activate_email', 'M1003'],
  [
    'who only has Facebook',
    'fay@example.test',
    'home',
    expect.stringMatching(/with Facebook/),
    undefined,
  ],
  [
    'while nobody answers',
    'member@example.test',
    ScreenNames.signInEmail,
    expect.any(String),
    undefined,
  ],
])('a member %s', async (_, email, shown, message, signedIn) => {
  if (shown !== 'home') sandbox.control.addFault({ path: LOGIN, drop: 'request' });
  await open(ScreenNames.signInEmail);
  await logIn(email);
  await waitFor(() => expect(alert()).toEqual(message));
  expect(route()).toBe(shown);
  expect(userSlice.getUser(store.getState())?.externaluserid).toBe(signedIn);
});

async function typeAna(email: string, password: string) {
  await open(ScreenNames.signUpEmail);
  type(form.firstName, 'Ana');
  type(form.lastName, 'Ward');
  type(form.email, email);
  type(form.password, password);
}

test('a registration keeps what was typed when it fails, and ends signed in', async () => {
  await typeAna('Member@example.test', 'Sandbox-ana1');
  await screen.findByText('Password cannot contain first name');
  type(form.password, 'Sandbox-2 ');
  await screen.findByText('Must not contain any whitespace');
  type(form.password, 'Sandbox-2');
  fireEvent.press(screen.getByTestId(form.signUp));
  await screen.findByText('Please accept the terms and conditions to continue');

  fireEvent.press(screen.getByTestId(form.acceptTerms));
  fireEvent.press(screen.getByTestId(form.signUp));
  await screen.findByText(/^Email already in use/);
  type(form.email, 'ana@example.test');
  jest.spyOn(secureStorage, 'set').mockRejectedValueOnce(new Error('Locked'));
  fireEvent.press(screen.getByText('Retry'));
  // She is a member by now, so the next try only has to sign her in.
  await screen.findByText('Oops, something went wrong. Please try again.');
  fireEvent.press(screen.getByText('Retry'));
  await waitFor(() => expect(route()).toBe('home'));
  expect(alert()).toBe('activate_email');
  expect(userSlice.getUser(store.getState())).toMatchObject({
    firstName: 'Ana',
    email: 'ana@example.test',
  });
  expect(JSON.stringify(store.getState())).not.toContain('Sandbox-2');
});

test('a registration that was begun asks before it is left, an untouched one doesn’t', async () => {
  await open(ScreenNames.signUpEmail);
  act(() => navigationRef.goBack());
  expect(route()).toBe('home');

  act(() => navigationRef.navigate(ScreenNames.signUpEmail, newcomer));
  // The form judges what is typed before it counts as begun.
  await act(async () => type(form.firstName, 'Ana'));
  act(() => navigationRef.goBack());
  expect(route()).toBe(ScreenNames.signUpEmail);
  fireEvent.press(screen.getByText(/^What you’ve entered will be lost/));
  expect(route()).toBe('home');
});

test('a link that waited for a registration isn’t held up by a question', async () => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  await typeAna('ana@example.test', 'Sandbox-2');
  act(() => navigationRef.setParams({ forwardLink: '/home' }));
  fireEvent.press(screen.getByTestId(form.acceptTerms));
  fireEvent.press(screen.getByTestId(form.signUp));
  await waitFor(() => expect(openURL).toHaveBeenCalled());
  await waitFor(() => expect(screen.getByTestId(form.signUp)).not.toBeBusy());
  act(() => navigationRef.goBack());
  expect(route()).toBe('home');
});

const nia = { user: 'apple-nia', identityToken: 'apple-token-nia' };
const fullName = { givenName: 'Nia', familyName: 'Vale' };

async function continueWithApple() {
  jest.spyOn(appleSignIn, 'isSupported').mockResolvedValue(true);
  jest.spyOn(appleSignIn, 'isAuthorized').mockResolvedValue(true);
  jest
    .spyOn(appleSignIn, 'signIn')
    .mockResolvedValueOnce({ ...nia, email: 'nia@example.test', fullName })
    .mockResolvedValueOnce({ ...nia, email: null, fullName: null });
  await open(ScreenNames.signUp);
  fireEvent.press(await screen.findByText('Continue with Apple'));
  await screen.findByTestId(form.acceptTerms);
}

test.each([
  ['ana@example.test', '/dev/api/v1', () => typeAna('ana@example.test', 'Sandbox-2')],
  ['nia@example.test', '/dev/api/v3', continueWithApple],
])(
  'the registration of %s can be sent again after its answer got lost',
  async (email, api, begin) => {
    await begin();
    fireEvent.press(screen.getByTestId(form.acceptTerms));
    const path = `${api}/members/register`;
    sandbox.control.addFault({ path, drop: 'answer' });
    pressTwice(screen.getByTestId(form.signUp));
    const retry = await screen.findByText('Retry');
    expect(sandbox.control.requests(path)).toHaveLength(1);
    fireEvent.press(retry);
    await waitFor(() => expect(route()).toBe('home'));
    expect(userSlice.getUser(store.getState())).toMatchObject({ email });
  },
);

test('somebody whose names Apple tells once can register after a lost connection', async () => {
  await continueWithApple();
  fireEvent.press(screen.getByTestId(form.acceptTerms));
  sandbox.control.addFault({ path: '/dev/api/v3/members/register', answer: { status: 500 } });
  fireEvent.press(screen.getByTestId(form.signUp));
  await screen.findByText('Retry');
  act(() => navigationRef.goBack());
  fireEvent.press(screen.getByText(/^What you’ve entered will be lost/));

  act(() => navigationRef.navigate(ScreenNames.signUp));
  fireEvent.press(await screen.findByText('Continue with Apple'));
  fireEvent.press(await screen.findByTestId(form.acceptTerms));
  expect(screen.getByTestId(form.firstName).props.value).toBe('Nia');
  fireEvent.press(screen.getByTestId(form.signUp));
  await waitFor(() => expect(route()).toBe('home'));
  expect(userSlice.getUser(store.getState())).toMatchObject({ lastName: 'Vale', checkEmail: true });
  expect(await getTempSsoUser()).toBeNull();
});
