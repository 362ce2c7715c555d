import type { PersistedState } from 'redux-persist';

import { recordStorage } from '#/core/globalStore/recordStorage';
import { logError } from '#/core/logging/logger';
import { getFirstStart, setFirstStart, setTokens } from '#/core/member/sessionStorage';
import type { SessionTokens } from '#/core/member/userSlice';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { isRecord } from '#/core/records/isRecord';
import { withTimeLimit } from '#/core/time/withTimeLimit';

const inTime = <Value>(answer: Promise<Value>) => withTimeLimit(answer, 10_000);

/** Where earlier versions kept the member, the session and the store, unencrypted. */
export const legacyItems = ['user', 'token', 'permanentToken', 'persist:data'];

type State = Record<string, unknown>;
type Migration = { state: State | undefined; tokens?: SessionTokens };

function parseState(record: string): State {
  const fields: State = JSON.parse(record);
  return Object.fromEntries(
    Object.entries(fields).map(([key, value]) => [key, JSON.parse(String(value))]),
  );
}

function writeState(state: State): string {
  return JSON.stringify(
    Object.fromEntries(Object.entries(state).map(([key, value]) => [key, JSON.stringify(value)])),
  );
}

/** Adds an earlier version's member to the restored state; throws if the items are broken. */
function takeOver(restored: State | undefined, items: (string | null)[]): Migration {
  const [user, token, permanentToken, record] = items;
  const legacy = record ? parseState(record) : undefined;
  if (!user || !token || !permanentToken) return { state: restored ?? legacy };

  const member: unknown = JSON.parse(user);
  const tokens = { token: JSON.parse(token), permanentToken: JSON.parse(permanentToken) };
  if (!isRecord(legacy?.User) || !isRecord(member)) throw new Error('No member to take over');
  if (typeof tokens.token !== 'string' || typeof tokens.permanentToken !== 'string') {
    throw new Error('No session to take over');
  }
  const details = isRecord(legacy.User.details) ? legacy.User.details : {};
  const User = { ...legacy.User, details: { ...details, user: member }, tokens };
  return { state: { ...(restored ?? legacy), User }, tokens };
}

/** Removes the old items after the new record is written, so that a failure loses nothing. */
async function replaceLegacyItems(state: State) {
  try {
    await inTime(recordStorage.setItem('data', writeState(state)));
    await inTime(keyValueStorage.multiRemove(legacyItems));
  } catch (error) {
    logError(error);
  }
}

async function migrateState(restored: State | undefined): Promise<Migration> {
  const isSignedIn = Boolean(getParamFromObject(restored, 'User.tokens.token'));
  if (isSignedIn || !(await getFirstStart())) return { state: restored };

  const items = await Promise.all(legacyItems.map((key) => keyValueStorage.getItem(key)));
  let migration: Migration;
  try {
    migration = takeOver(restored, items);
  } catch (error) {
    logError(error);
    await setFirstStart();
    return { state: restored };
  }
  if (migration.tokens) await setTokens(migration.tokens);
  return migration;
}

/**
 * Takes the member over from versions that kept everything in key-value storage. If the device
 * can't read or write the session, the next start tries again.
 */
export async function migrate(restored: PersistedState): Promise<PersistedState> {
  try {
    const { state, tokens } = await inTime(migrateState(restored));
    if (state && tokens) await replaceLegacyItems(state);
    return state as PersistedState;
  } catch (error) {
    logError(error);
    return restored;
  }
}
