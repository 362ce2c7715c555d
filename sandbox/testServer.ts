import { WebSocket } from 'ws';
import { openSandbox, type Sandbox } from './sandbox';

/** The chain's services on a free port, inside the test's own process. */
export async function startSandbox(): Promise<Sandbox> {
  connectToNetwork();
  const sandbox = await openSandbox(0);
  // A test that fails before it closes the sandbox must not keep the whole run waiting.
  sandbox.unref();
  return sandbox;
}

/**
 * In app tests the phone's `fetch` stands in the place of Node's, with no phone behind it, and
 * there are no sockets: give the HTTP and GraphQL clients a network to talk through.
 */
function connectToNetwork() {
  const fetchOfNode: unknown = Reflect.get(globalThis, 'originalfetch');
  if (fetchOfNode) Object.assign(globalThis, { fetch: fetchOfNode });
  if (!('WebSocket' in globalThis)) Object.assign(globalThis, { WebSocket });
}
