import { buildEnv } from '#/core/platform/buildEnv';

export function envIsNotProd(): boolean {
  return buildEnv('APP_BUILD') !== 'prod';
}
