import { buildEnv } from '#/core/platform/app/buildEnv';

export function envIsNotProd(): boolean {
  return !['prod', 'prodv2'].includes(buildEnv('APP_BUILD'));
}
