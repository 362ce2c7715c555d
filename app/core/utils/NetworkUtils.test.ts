import { httpInstance } from '#/core/rest/RestClient';
import { NetworkUtils } from '#/core/utils/NetworkUtils';

import { wifiLogInPage } from '../../../sandbox/control';
import type { Fault } from '../../../sandbox/control';
import type { Sandbox } from '../../../sandbox/sandbox';
import { startSandbox } from '../../../sandbox/testServer';

const API = '/dev/api/v1';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
  httpInstance.defaults.baseURL = `${sandbox.origin}${API}`;
});
afterAll(() => sandbox.close());

test.each<[string, Fault['answer']]>([
  ['another status', { status: 204, body: '' }],
  ["a Wi-Fi's log-in page", wifiLogInPage],
])('only an API that answers 200 counts as reachable, not %s', async (_, answer) => {
  await expect(NetworkUtils.isConnected()).resolves.toBe(true);
  expect(NetworkUtils.isConnectedSync()).toBe(true);

  sandbox.control.addFault({ path: `${API}/ping`, answer });
  await expect(NetworkUtils.isConnected()).resolves.toBe(false);
  expect(NetworkUtils.isConnectedSync()).toBe(false);
});
