import { network } from '#/core/platform/device/network';
import { delay } from '#/core/time/delay';

const RETRY_AFTER = 2000;
/**
 * A minute with a connection. After that the file is missing, probably because an app update has
 * replaced it.
 */
const ATTEMPTS = 30;

async function untilConnected() {
  let stop = () => {};
  await new Promise<void>((resolve) => {
    stop = network.onChange(({ isConnected, isInternetReachable }) => {
      if (isConnected && isInternetReachable) resolve();
    });
  });
  stop();
}

/**
 * Loads code. In a browser it comes over the network, so this waits for a connection and tries
 * again.
 */
export async function loadPatiently<Loaded>(
  load: () => Promise<Loaded>,
  attempts = ATTEMPTS,
): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    const isNetworkFailure = error instanceof Error && error.name === 'AsyncRequireError';
    if (!isNetworkFailure || attempts <= 1) throw error;
    await delay(RETRY_AFTER);
    await untilConnected();
    return loadPatiently(load, attempts - 1);
  }
}
