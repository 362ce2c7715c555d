import { EnvUtils } from '#/core/config/EnvUtils';

export enum Environment {
  Production,
  Preproduction,
  Dev,
}

/** Told from the REST address, as nothing else names the back end that is really used. */
export function getEnvironment(): Environment {
  const url = EnvUtils.getEnvParam('baseAPIUrl') ?? '';
  if (url.includes('preprod')) return Environment.Preproduction;
  if (url.includes('dev')) return Environment.Dev;
  return Environment.Production;
}
