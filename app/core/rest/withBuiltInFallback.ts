import type { AxiosRequestConfig } from 'axios';

import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';

const builtInAddress = EnvUtils.getBuiltInText('baseAPIUrl');

/** Read once, as the REST client keeps the address that it starts with. */
const isRemoteAddress = EnvUtils.getEnvParam('baseAPIUrl') !== builtInAddress;

/**
 * Sends a request to a path of the configuration. If it fails, tries again with the built-in path
 * and address. The remote settings can change where they themselves come from, and a mistake there
 * would otherwise cut the app off for good.
 */
export async function withBuiltInFallback<Answer>(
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
