import { EnvUtils } from '#/core/config/EnvUtils';
import { legacyItems } from '#/core/globalStore/migrate';
import { recordStorage } from '#/core/globalStore/recordStorage';
import { store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import {
  clearPendingLogout,
  sendPendingLogout,
  storePendingLogout,
} from '#/core/member/pendingLogout';
import { readMemberId } from '#/core/member/readMemberId';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { isRecord } from '#/core/records/isRecord';
import type { ApiResult } from '#/core/rest/ApiResult';
import type { ApiCallback } from '#/core/rest/RestClient';
import { restGet, restPost, restPut } from '#/core/rest/restRequest';
import { nextSequenceNumber } from '#/core/time/numberRequests';

type MemberId = Pick<UserRecord, 'externaluserid'>;
type MemberAnswer = { user: UserRecord };

const memberUrl = ({ externaluserid }: MemberId) =>
  EnvUtils.getEnvParamOrThrow('apiEndpoints.members', { externaluserid });

const isMember = (value: unknown): value is UserRecord =>
  isRecord(value) && typeof value.externaluserid === 'string';

/** Passes the answer to the callback as well. */
async function withCallback<Body>(request: Promise<ApiResult<Body>>, callback?: ApiCallback<Body>) {
  const answer = await request;
  callback?.(answer);
  return answer;
}

/** When the stored record was asked for. */
let storedAskedAt = 0;

/**
 * Stores the answered member, unless somebody has signed in or out since the request, or a record that
 * was asked for later is there.
 */
async function storeMember(request: Promise<ApiResult<MemberAnswer>>) {
  const asker = readMemberId();
  const askedAt = nextSequenceNumber();
  const answer = await request;
  const user = getParamFromObject(answer, 'user');
  const isFailure = getParamFromObject(answer, 'error') === true;
  if (!isFailure && isMember(user) && readMemberId() === asker && askedAt > storedAskedAt) {
    storedAskedAt = askedAt;
    store.dispatch(userSlice.setUser(user));
  }
  return answer;
}

/** Fetches a member's record without storing it. */
export function getUser(params: MemberId, callback?: ApiCallback<MemberAnswer>) {
  return withCallback(restGet<MemberAnswer>(memberUrl(params)), callback);
}

/** Fetches a member's record into the User slice, which signs the member in. */
export function fetchUser(params: MemberId, callback?: ApiCallback<MemberAnswer>) {
  return withCallback(storeMember(getUser(params)), callback);
}

/** A new phone number, and the session that has verified it. */
type Verification = { mobileNumber?: string; sessionId?: string };

/** Sends the member's record with the changes, and stores the record that the API returns. */
export function updateUser(
  params: UserRecord,
  changes: Partial<UserRecord> & Verification,
  callback?: ApiCallback<MemberAnswer>,
) {
  const request = restPut<MemberAnswer>(memberUrl(params), { ...params, ...changes });
  return withCallback(storeMember(request), callback);
}

/** Asks for the e-mail that activates an account. */
export function sendEmail({ email }: { email: string }, callback?: ApiCallback) {
  const url = EnvUtils.getEnvParamOrThrow('apiEndpoints.activation');
  return withCallback(restPost(url, { email }), callback);
}

const memberItems = [
  'lastCollectionRestaurant',
  'tutorialVersion',
  'saveAddresses',
  'inFlightOrder',
  'introductionSeen',
] as const;

/** The records of the global store that contain the member. */
const memberRecords = ['data', 'User'];

async function removeMemberItems() {
  const keys = memberItems.map((name) => EnvUtils.getEnvParamOrThrow(`constants.${name}`));
  await keyValueStorage.multiRemove([...keys, ...legacyItems]);
  await removeTokens();
}

/**
 * Signs the member out. The callback runs once the session is removed from the device. If the
 * device can't remove it, the member stays signed in and this throws.
 */
export async function removeUserAuth(callback?: (errors?: unknown) => void) {
  const externaluserid = readMemberId();
  try {
    const token = await getPermanentToken();
    if (token && externaluserid)
      await storePendingLogout({ externaluserid, token }).catch(logError);
    await removeMemberItems();
  } catch (errors) {
    // The member stays signed in, so the session must not be ended later.
    clearPendingLogout().catch(logError);
    callback?.(errors);
    throw errors;
  }
  callback?.();

  void sendPendingLogout();
  store.dispatch(userSlice.logout());
  // On a full phone the store can't write its new state, and the old records would sign the member
  // in again at the next start.
  for (const name of memberRecords) recordStorage.removeItem(name).catch(logError);
}
