import { network } from '#/core/platform/device/network';
import { delay } from '#/core/time/delay';

const RETRY_AFTER = 2000;
/** A minute with a connection. After that, an app update has probably replaced the file. */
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

/** Loads code, which in a browser may have to wait for a connection. */
export async function loadWithRetries<Loaded>(
  load: () => Promise<Loaded>,
  attempts = ATTEMPTS,
): Promise<Loaded> {
  try {
    return await load();
  } catch (error) {
    // The second is a font's.
    const isNetworkFailure =
      error instanceof Error && ['AsyncRequireError', 'NetworkError'].includes(error.name);
    if (!isNetworkFailure || attempts <= 1) throw error;
    await delay(RETRY_AFTER);
    await untilConnected();
    return loadWithRetries(load, attempts - 1);
  }
}
