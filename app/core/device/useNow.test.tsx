import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { useNow } from '#/core/device/useNow';

import { switchApps } from '../../../jest/switchApps';

const Stack = createNativeStackNavigator();
const MINUTE = 60_000;
const at = (time: string) => Date.parse(`2026-01-12T${time}Z`);

beforeEach(() => jest.useFakeTimers({ now: at('21:59:40') }));
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('the time stops on a screen without focus, and is right as soon as the focus returns', () => {
  const navigation = createNavigationContainerRef<ParamListBase>();
  const wrapper = ({ children }: PropsWithChildren) => (
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="restaurant">{() => children}</Stack.Screen>
        <Stack.Screen name="other">{() => null}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>
  );
  const { result: now } = renderHook(() => useNow(MINUTE), { wrapper });
  expect(now.current).toBe(at('21:59:00'));
  pass(20_000);
  expect(now.current).toBe(at('22:00:00'));

  act(() => navigation.navigate('other'));
  pass(10 * MINUTE);
  expect(now.current).toBe(at('22:00:00'));

  act(() => navigation.goBack());
  expect(now.current).toBe(at('22:10:00'));
  pass(MINUTE);
  expect(now.current).toBe(at('22:11:00'));
});

test('outside of screens the time passes, and is right when the customer returns', async () => {
  const leaveAndReturn = switchApps();
  const { result: now } = renderHook(() => useNow(MINUTE));
  pass(MINUTE);
  expect(now.current).toBe(at('22:00:00'));

  // In the background no timer runs.
  jest.setSystemTime(at('23:30:10'));
  await leaveAndReturn();
  expect(now.current).toBe(at('23:30:00'));
});
