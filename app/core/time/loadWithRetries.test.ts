import { network, type NetworkState } from '#/core/platform/device/network';
import { loadWithRetries } from '#/core/time/loadWithRetries';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const lost = Object.assign(new Error('Loading module failed'), { name: 'AsyncRequireError' });

test('code that can’t be had without a connection is loaded once there is one', async () => {
  let isConnected = false;
  const listeners = new Set<(state: NetworkState) => void>();
  const tell = () =>
    listeners.forEach((listen) =>
      listen({ isConnected, isInternetReachable: isConnected } as NetworkState),
    );
  jest.spyOn(network, 'onChange').mockImplementation((listener) => {
    listeners.add(listener);
    tell();
    return () => void listeners.delete(listener);
  });

  const load = async () => {
    if (!isConnected) throw lost;
    return 'the screen';
  };
  const loading = loadWithRetries(load);
  loading.catch(() => {});
  await jest.advanceTimersByTimeAsync(10 * 60_000);
  isConnected = true;
  tell();
  await expect(loading).resolves.toBe('the screen');
  expect(listeners.size).toBe(0);
});
