import { WebSocket } from 'ws';
import { openSandbox, type Sandbox } from './sandbox';

/** The chain's services on a free port, inside the test's own process. */
export async function startSandbox(): Promise<Sandbox> {
  connectToNetwork();
  unrefLongTimers();
  const sandbox = await openSandbox(0);
  // A test that fails before it closes the sandbox must not keep the whole run waiting.
  sandbox.unref();
  return sandbox;
}

/**
 * Gives the HTTP and GraphQL clients a network to talk through. In app tests, Node's `fetch` is
 * replaced by the phone's, which has no phone behind it, and there are no sockets.
 */
export function connectToNetwork() {
  const fetchOfNode: unknown = Reflect.get(globalThis, 'originalfetch');
  if (fetchOfNode) Object.assign(globalThis, { fetch: fetchOfNode });
  if (!('WebSocket' in globalThis)) Object.assign(globalThis, { WebSocket: PhoneSocket });
}

/** As on phones and in browsers, a closed socket delivers no more messages. */
class PhoneSocket extends WebSocket {
  override close(...reason: Parameters<WebSocket['close']>) {
    this.onmessage = null;
    super.close(...reason);
  }
}

const LONG = 15_000;

/** The GraphQL clients leave timers behind, for which no test run has to wait. */
function unrefLongTimers() {
  const loosen =
    (start: typeof setTimeout | typeof setInterval) =>
    (...[callback, delay, ...details]: Parameters<typeof setTimeout>) => {
      const timer = start(callback, delay, ...details);
      return Number(delay) >= LONG ? timer.unref() : timer;
    };
  const { setInterval, setTimeout } = globalThis;
  Object.assign(globalThis, {
    setInterval: loosen(setInterval),
    setTimeout: loosen(setTimeout),
  });
}
