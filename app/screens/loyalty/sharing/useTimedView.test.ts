import { act, renderHook, waitFor } from '@testing-library/react-native';

import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { useTimedView } from '#/screens/loyalty/sharing/useTimedView';

const KEY = 'SharingTutorialBanner';

/** One minute more than the days, as the view looks at the time once a minute. */
const daysAgo = (days: number) => {
  const date = new Date(Date.now() - 60_000);
  date.setDate(date.getDate() - days);
  return String(date.getTime());
};

async function openView(days = 14) {
  const { result, unmount } = renderHook(() => useTimedView(KEY, days));
  await act(async () => {});
  return { view: result, unmount };
}

test.each([
  ['on its first day', null, 14, true],
  ['on its last day', daysAgo(14), 14, true],
  ['after its days', daysAgo(15), 14, false],
  ['for one day at least', null, 0, true],
  ['with an unreadable day', 'yesterday', 14, false],
])('%s', async (_, stored, days, isShown) => {
  if (stored === null) await keyValueStorage.removeItem(KEY);
  else await keyValueStorage.setItem(KEY, stored);
  const { view } = await openView(days);
  expect(view.current.showView).toBe(isShown);
});

test('what was closed stays away, also after a restart', async () => {
  await keyValueStorage.removeItem(KEY);
  const { view, unmount } = await openView();
  await waitFor(() => expect(view.current.showView).toBe(true));
  await act(() => view.current.expireView());
  expect(view.current.showView).toBe(false);
  unmount();
  expect((await openView()).view.current.showView).toBe(false);
});
