import { EnvUtils } from '#/core/config/EnvUtils';
import { replaceUnreadRecords } from '#/core/globalStore/recordStorage';
import type { SessionTokens } from '#/core/member/userSlice';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { secureStorage } from '#/core/platform/storage/secureStorage';
import { isRecord } from '#/core/records/isRecord';
import { parseJson } from '#/core/records/parseJson';

const FIRST_START = 'firstStart';

const tokenKey = () => EnvUtils.getEnvParamOrThrow('constants.token');
const permanentTokenKey = () => EnvUtils.getEnvParamOrThrow('constants.permanentToken');
const tempSsoKey = () => EnvUtils.getEnvParamOrThrow('constants.tempSsoDetails');

/** Stores the session on the device. `userSlice.setTokens` puts it into the store. */
export async function setTokens({ token, permanentToken }: SessionTokens) {
  await secureStorage.set(tokenKey(), token);
  await secureStorage.set(permanentTokenKey(), permanentToken);
  replaceUnreadRecords();
}

export async function removeTokens() {
  await secureStorage.remove(tokenKey());
  await secureStorage.remove(permanentTokenKey());
  replaceUnreadRecords();
}

export function getPermanentToken(): Promise<string | null> {
  return secureStorage.get(permanentTokenKey());
}

/** Stores what a sign-in provider tells only once, until the registration is complete. */
export async function setTempSsoUser(user: Record<string, unknown>) {
  await secureStorage.set(tempSsoKey(), JSON.stringify(user));
}

export async function getTempSsoUser(): Promise<Record<string, unknown> | null> {
  const stored = await secureStorage.get(tempSsoKey());
  const user = stored && parseJson(stored);
  return isRecord(user) ? user : null;
}

export async function removeTempSsoUser() {
  await secureStorage.remove(tempSsoKey());
}

/** Records that earlier versions left nothing to take over. */
export async function setFirstStart() {
  await keyValueStorage.setItem(FIRST_START, 'true');
}

export async function getFirstStart(): Promise<boolean> {
  return (await keyValueStorage.getItem(FIRST_START)) !== 'true';
}
