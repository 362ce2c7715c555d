import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { getPermanentToken } from '#/core/member/sessionStorage';
import { secureStorage } from '#/core/platform/storage/secureStorage';
import { isRecord } from '#/core/records/isRecord';
import { parseJson } from '#/core/records/parseJson';
import { isApiFailure } from '#/core/rest/ApiResult';
import { restPost } from '#/core/rest/restRequest';

const KEY = 'leftSession';

/** The session of a member who has signed out. Its token is valid until the API ends it. */
type PendingLogout = { externaluserid: string; token: string };

const isSession = (value: unknown): value is PendingLogout =>
  isRecord(value) && typeof value.externaluserid === 'string' && typeof value.token === 'string';

/** Stores the session until the API has ended it, which may have to wait for a connection. */
export const storePendingLogout = (session: PendingLogout) =>
  secureStorage.set(KEY, JSON.stringify(session));

export const clearPendingLogout = () => secureStorage.remove(KEY);

/** Request Timeout and Too Many Requests: the session is still open. */
const asksToWait = new Set([408, 429]);

/** Asks the API to end a session. True if it has ended, now or before. */
async function end({ externaluserid, token }: PendingLogout): Promise<boolean> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.logout');
  const headers = { [EnvUtils.getEnvParamOrThrow('constants.userAuthToken')]: token };
  const answer = await restPost(path, { externaluserid }, { headers });
  if (!isApiFailure(answer)) return true;
  const { status = 500, message } = answer;
  return status < 500 && !asksToWait.has(status) && message !== 'global.accessDenied';
}

/** Ends the stored session, if there is one. Without an answer it stays stored for the next try. */
export async function sendPendingLogout() {
  try {
    const kept = await secureStorage.get(KEY);
    const session = kept ? parseJson(kept) : undefined;
    if (!isSession(session)) return;
    // The member may have signed in again with the same token.
    const isOver = session.token === (await getPermanentToken()) || (await end(session));
    if (isOver && (await secureStorage.get(KEY)) === kept) await clearPendingLogout();
  } catch (error) {
    logError(error);
  }
}
