import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { restartApp } from '#/core/platform/app/restartApp';
import { getOnboardingComplete, setOnboardingComplete } from '#/navigation/onboardingFlag';
import { AlertContext, type AlertContextValue } from '#/providers/AlertProvider';
import { DeveloperScreen } from '#/screens/developer/DeveloperScreen';

import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { syncedConfig } from '../../../jest/syncedConfig';

const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ navigate: mockNavigate }),
}));

jest.mock('#/core/platform/app/restartApp', () => ({ restartApp: jest.fn() }));

const displayAlert = jest.fn();

const open = (isProd: boolean) =>
  renderElementWithBasket(
    <ConfigContext
      value={{ ...syncedConfig({}, { enableFraudDetection: 'true', offers: 'true' }), isProd }}
    >
      <AlertContext value={{ displayAlert } as unknown as AlertContextValue}>
        <DeveloperScreen />
      </AlertContext>
    </ConfigContext>,
  );

test('production offers the override of features and nothing else', () => {
  open(true);
  expect(screen.getAllByRole('button')).toHaveLength(1);
  screen.getByText('Feature flag override');
});

test('a chosen card is logged without its token and its address', () => {
  open(false);
  fireEvent.press(screen.getByText('Go to card selection screen'));
  const [, { params }] = mockNavigate.mock.lastCall;
  const log = jest.spyOn(console, 'log').mockImplementation();
  const savedCard = {
    ...{ id: '1', cardToken: 'token', cardScheme: 'Visa', cardLastFour: '4242', endDate: '01/30' },
    ...{ isExpired: false, billingAddress: '1 High Street' },
  };
  params.onComplete({ type: 'saved-card', savedCard });
  params.onComplete({ type: 'new-card', billingAddress: { addressLine1: '1 High Street' } });
  expect(log.mock.calls.map(([, result]) => result)).toEqual([
    { type: 'saved-card', cardScheme: 'Visa', cardLastFour: '4242' },
    { type: 'new-card' },
  ]);
});

test('the app restarts with the onboarding once the tester has closed the notice', async () => {
  await setOnboardingComplete();
  open(false);
  fireEvent.press(screen.getByText('Not onboarded'));
  await waitFor(() => expect(displayAlert).toHaveBeenCalled());
  expect(restartApp).not.toHaveBeenCalled();
  displayAlert.mock.lastCall[1].onCloseCallback();
  expect(restartApp).toHaveBeenCalled();
  expect(await getOnboardingComplete()).toBe(false);
});
