import { EnvUtils } from '#/core/config/EnvUtils';

export enum Environment {
  Production,
  Preproduction,
  Dev,
}

/** The back end in use. Only the REST address tells which one it is. */
export function getEnvironment(): Environment {
  const url = EnvUtils.getEnvParam('baseAPIUrl') ?? '';
  if (url.includes('preprod')) return Environment.Preproduction;
  if (url.includes('dev')) return Environment.Dev;
  return Environment.Production;
}
