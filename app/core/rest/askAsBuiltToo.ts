import type { AxiosRequestConfig } from 'axios';

import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';

const builtInAddress = EnvUtils.getBuiltInText('baseAPIUrl');

/** The REST client keeps the address that it starts with. */
const isRemoteAddress = EnvUtils.getEnvParam('baseAPIUrl') !== builtInAddress;

/**
 * Asks at a path of the configuration, and when that fails as the app was built to. Where the remote
 * settings come from can itself be set by them, and one wrong word would cut the app off for good.
 */
export async function askAsBuiltToo<Answer>(
  pathName: TextPath,
  ask: (path: string, options: AxiosRequestConfig) => Promise<Answer>,
): Promise<Answer> {
  const path = EnvUtils.getEnvParamOrThrow(pathName);
  try {
    return await ask(path, {});
  } catch (error) {
    const builtInPath = EnvUtils.getBuiltInText(pathName);
    if (path === builtInPath && !isRemoteAddress) throw error;
    return ask(builtInPath, isRemoteAddress ? { baseURL: builtInAddress } : {});
  }
}
