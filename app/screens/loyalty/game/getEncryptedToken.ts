import { TokenGenerationError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { isRecord } from '#/core/records/isRecord';
import { isApiFailure } from '#/core/rest/ApiResult';
import { restPost } from '#/core/rest/restRequest';

/** A token that opens the branded game for the member; "" when there is none to be had. */
export async function getEncryptedToken(endpoint: string): Promise<string> {
  const answer = await restPost(endpoint, { client_id: buildEnv('GAME_CLIENT_ID') });
  if (isApiFailure(answer)) {
    logError(new Error(answer.message), TokenGenerationError.FailedError);
    return '';
  }
  return isRecord(answer) && typeof answer.access_token === 'string' ? answer.access_token : '';
}
