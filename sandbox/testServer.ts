import { openSandbox, type Sandbox } from './sandbox';

/** The chain's services on a free port, inside the test's own process. */
export function startSandbox(): Promise<Sandbox> {
  return openSandbox(0);
}
