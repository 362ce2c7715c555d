import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Environment, getEnvironment } from '#/core/config/environment';
import { envIsNotProd } from '#/core/config/envIsNotProd';
import { hasUnreadRecords } from '#/core/globalStore/recordStorage';
import { persistor, store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { beginSession } from '#/core/member/beginSession';
import { fetchUser } from '#/core/member/memberCalls';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import { getUser, logout } from '#/core/member/userSlice';
import type { SessionTokens } from '#/core/member/userSlice';
import { launchArguments } from '#/core/platform/app/launchArguments';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

type InitState = 'Start' | 'In Progress' | 'Complete';

type TestMember = { externalUserId: string; auth: SessionTokens };

/** The member that a test runner wants signed in; null when a customer starts the app. */
export function getInitialUser(): TestMember | null {
  const { externalUserId, token, permanentToken } = launchArguments();
  if (!externalUserId || !token || !permanentToken) return null;
  return { externalUserId, auth: { token, permanentToken } };
}

/** Signs in the member of an automated test; never in production. */
export async function checkAndInitialiseForAutomatedTests() {
  // The address alone won't do, as the remote settings may name another.
  if (!envIsNotProd() || getEnvironment() === Environment.Production) return;
  const member = getInitialUser();
  if (!member) return;
  await beginSession(member.auth);
  await fetchUser({ externaluserid: member.externalUserId });
  // A session without its member would stay on the device, where nobody could end it.
  if (!getUser(store.getState())) await removeTokens();
  // The test may end the app at once, and go on as this member.
  await persistor.flush();
}

/** Whether the device has a member's record and token, or may have what it refuses to hand over. */
async function isSignedIn(): Promise<boolean> {
  if (!getUser(store.getState())) return hasUnreadRecords();
  return (await withTimeLimit(getPermanentToken(), 1000)) !== null;
}

/** Removes what is left of a member whose sign-out broke off, or whose record is lost. */
async function forgetLastMember(clearOrders: () => void) {
  if (await isSignedIn()) return;
  store.dispatch(logout());
  clearOrders();
  await withTimeLimit(removeTokens(), 1000);
}

/** What has to be done before the first screen. Nothing that fails in it keeps the app shut. */
export async function initApp(setInitState: (state: InitState) => void, clearOrders: () => void) {
  await forgetLastMember(clearOrders).catch(logError);
  await checkAndInitialiseForAutomatedTests().catch(logError);
  setInitState('Complete');
}

export function useAppInit(): { initState: InitState } {
  const { clearOrders } = useRecentOrders();
  const [initState, setInitState] = useState<InitState>('Start');
  const isStarted = useRef(false);

  const init = useEffectEvent(() => initApp(setInitState, clearOrders));
  useEffect(() => {
    // In development React runs every effect twice.
    if (isStarted.current) return;
    isStarted.current = true;
    setInitState('In Progress');
    void init();
  }, []);

  return { initState };
}
