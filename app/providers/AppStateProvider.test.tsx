import { act, render, waitFor } from '@testing-library/react-native';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { appState } from '#/core/platform/device/appState';
import type { AppStateName } from '#/core/platform/device/appState';
import { DefaultProviderWrapper } from '#/providers/DefaultProviderWrapper';

import { openServices } from '../../jest/openServices';
import { signIn } from '../../jest/signIn';

const sandbox = openServices();
const listeners = new Set<(state: AppStateName) => void>();

beforeAll(() => {
  jest.spyOn(appState, 'current').mockReturnValue('active');
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
});
afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

const change = (state: AppStateName) => act(() => listeners.forEach((listen) => listen(state)));

const queries = () =>
  sandbox.control.requests('/dev/graphql').map(({ body }) => Object(body).operationName);

/** Waits until the app sends no more requests. */
async function settle() {
  let last;
  do {
    last = sandbox.control.requests().length;
    await act(() => new Promise((resolve) => setTimeout(resolve, 150)));
  } while (sandbox.control.requests().length > last);
}

test.each([
  ['true', ['GetRewards', 'getInvite', 'viewDiscountDetails']],
  ['false', []],
])('back in the foreground with loyalty "%s" the member is up to date', async (loyalty, asked) => {
  const { features } = sandbox.control.world();
  features.loyalty = loyalty;
  render(<DefaultProviderWrapper />);
  await waitFor(() => expect(useFeaturesStore.getState().features?.loyalty).toBe(loyalty));
  // The member signs in after the first drawing, as the refresh must use the current member.
  const { firstName } = await signIn(sandbox, 0, { firstName: 'As stored' });
  await settle();
  expect(userSlice.getUser(store.getState())?.firstName).toBe('As stored');

  const before = queries().length;
  change('inactive');
  change('active');
  await settle();
  expect(userSlice.getUser(store.getState())?.firstName).toBe(firstName);
  expect(queries().slice(before).sort()).toEqual(asked);
});
