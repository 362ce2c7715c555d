import { createHash, randomUUID } from 'node:crypto';
import { buildSetting } from './buildSetting';
import { refuse, ServiceError, type ServiceAnswer, type ServiceRequest } from './service';
import type { World } from './world';

const ACCESS_TOKEN_LIFE = 60 * 60 * 1000;
const DAY = 24 * 60 * 60 * 1000;

/** An API access token. It carries its time of issue, so it outlives a restart of the sandbox. */
export function issueAccessToken(issued = Date.now()): string {
  return `access.${issued}.${randomUUID()}`;
}

export function accessTokenState(token: string | undefined): 'valid' | 'expired' | 'unknown' {
  const issued = token?.match(/^access\.(\d+)\./)?.[1];
  if (issued === undefined) return 'unknown';
  return Date.now() - Number(issued) < ACCESS_TOKEN_LIFE ? 'valid' : 'expired';
}

/** `externaluserid` of the member who holds this permanent token. */
export function memberOfToken(world: World, token: string | undefined): string | undefined {
  return world.members.find(({ permanentToken }) => permanentToken === token)?.user.externaluserid;
}

/** Why a REST call is refused for its tokens; undefined when it may pass. */
export function refuseTokens({ headers, memberId }: ServiceRequest): ServiceAnswer | undefined {
  const state = accessTokenState(headers.auth);
  if (state === 'unknown') return refuse(401, '401.invalidToken');
  if (state === 'expired') return refuse(403, '403.tokenExpired');
  if (headers.authorization && !memberId) return refuse(401, '401.invalidUserToken');
  return undefined;
}

/** Who makes a GraphQL call that guests can't make. */
export function signedInMember({ memberId }: ServiceRequest): string {
  if (memberId) return memberId;
  throw new ServiceError('Sign in first.', 'UnauthorizedException');
}

/**
 * Whether this proof opens the token request: a digest of the UTC day, the salt and the secret.
 * The days beside today count too, since phones' clocks are off.
 */
export function isDailyProof(proof: string | undefined): boolean {
  const today = Math.floor(Date.now() / DAY) * DAY;
  const secrets = buildSetting('AUTH_SALT') + buildSetting('AUTH_SECRET');
  return [today - DAY, today, today + DAY].some(
    (day) => createHash('sha1').update(`${day}${secrets}`).digest('hex') === proof,
  );
}
