import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { RestClient } from '#/core/rest/RestClient';

import type { Sandbox } from '../sandbox/sandbox';
import { startSandbox } from '../sandbox/testServer';

/**
 * The chain's services for all tests of a file, with their addresses in the app as if built in.
 * They open before the first test, and each test begins with the sample world.
 */
export function openServices(): Sandbox {
  const sandbox = {} as Sandbox;

  beforeAll(async () => {
    Object.assign(sandbox, await startSandbox());
    RestClient.httpInstance.defaults.baseURL = `${sandbox.origin}/dev/api/v1`;
    useAppConfigurationStore.getState().updatePartialAppConfig({
      baseAPIUrlv3: `${sandbox.origin}/dev/api/v3`,
      baseMenuURL: `${sandbox.origin}/dev/menus`,
    });
  });
  beforeEach(() => sandbox.control.reset());
  afterAll(() => sandbox.close());

  return sandbox;
}
