import { act, render, screen, waitFor } from '@testing-library/react-native';

import { AppWrapper } from '#/AppWrapper';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { RestClient } from '#/core/rest/RestClient';
import { ScreenNames } from '#/core/ScreenNames';
import * as delays from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import { SplashScreenTestId } from '#/screens/splash/SplashScreen';
import { START_UP_TIMEOUT } from '#/startUp/useStartUp';

import { openServices } from '../../jest/openServices';
import type { Fault } from '../../sandbox/control';

const sandbox = openServices();
const { delay } = delays;

beforeAll(async () => {
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'false' });
  await setOnboardingComplete();
});

const gone = { status: 404, body: { message: '404.restaurantNotFound' } };

test.each<[string, Fault['answer'], boolean, boolean]>([
  ['that the service no longer has leads to the finder', gone, false, true],
  ['whose record fails to load opens the tabs', { status: 500 }, false, false],
  ['that is gone, which comes out late, opens the tabs, and they stay', gone, true, false],
])('a restaurant %s', async (_, answer, isLate, opensFinder) => {
  // On a busy machine even an immediate answer may arrive after the splash has stopped waiting.
  jest
    .spyOn(delays, 'delay')
    .mockImplementation((time) =>
      time === START_UP_TIMEOUT && !isLate ? new Promise(() => {}) : delay(time),
    );
  sandbox.control.reset();
  sandbox.control.world().features.enableMenuStateSaving = 'false';
  const [restaurant] = sandbox.control.world().restaurants;
  const path = `/dev/api/v3/restaurants/${restaurant.refid}`;
  sandbox.control.addFault({ path, answer });
  setActiveRestaurant({ ...restaurant, name: 'As stored' }, true);

  let letThrough = () => {};
  const wait = new Promise<void>((resolve) => {
    letThrough = resolve;
  });
  const hold = RestClient.httpInstance.interceptors.request.use(async (config) => {
    if (config.url?.endsWith(restaurant.refid)) await wait;
    return config;
  });
  if (!isLate) letThrough();

  render(<AppWrapper />);
  // On a busy machine the splash may already have gone.
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  await waitFor(() => expect(screen.queryByTestId(SplashScreenTestId)).not.toBeOnTheScreen());
  letThrough();
  await waitFor(() => expect(sandbox.control.requests(path)).toHaveLength(1));
  await act(() => delay(200));
  RestClient.httpInstance.interceptors.request.eject(hold);

  const routes = navigationRef.getRootState()?.routes.map(({ name }) => name);
  expect(routes?.includes(ScreenNames.findARestaurant)).toBe(opensFinder);
});
