import { httpInstance } from '#/core/rest/RestClient';
import { NetworkUtils } from '#/core/utils/NetworkUtils';

import type { Sandbox } from '../../../sandbox/sandbox';
import { startSandbox } from '../../../sandbox/testServer';

const API = '/dev/api/v1';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
  httpInstance.defaults.baseURL = `${sandbox.origin}${API}`;
});
afterAll(() => sandbox.close());

test('only an API that answers 200 counts as reachable', async () => {
  expect(NetworkUtils.isConnectedSync()).toBe(false);
  await expect(NetworkUtils.isConnected()).resolves.toBe(true);
  expect(NetworkUtils.isConnectedSync()).toBe(true);

  sandbox.control.addFault({ path: `${API}/ping`, answer: { status: 204, body: '' } });
  await expect(NetworkUtils.isConnected()).resolves.toBe(false);
  expect(NetworkUtils.isConnectedSync()).toBe(false);
});
