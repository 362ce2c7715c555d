import { NetworkUtils } from '#/core/device/NetworkUtils';

import { openServices } from '../../../jest/openServices';
import { wifiLogInPage } from '../../../sandbox/control';
import type { Fault } from '../../../sandbox/control';

const API = '/dev/api/v1';

const sandbox = openServices();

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
