import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { Environment, getEnvironment } from '#/core/config/environment';
import { envIsNotProd } from '#/core/config/envIsNotProd';
import { hasUnreadRecords } from '#/core/globalStore/recordStorage';
import { persistor, store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { beginSession } from '#/core/member/beginSession';
import { fetchUser } from '#/core/member/memberCalls';
import { getPermanentToken, removeTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import type { SessionTokens } from '#/core/member/userSlice';
import { launchArguments } from '#/core/platform/app/launchArguments';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

type InitState = 'Start' | 'In Progress' | 'Complete';

type TestMember = { externalUserId: string; auth: SessionTokens };

/** The member whom an automated test wants signed in; null in a normal start. */
export function getInitialUser(): TestMember | null {
  const { externalUserId, token, permanentToken } = launchArguments();
  if (!externalUserId || !token || !permanentToken) return null;
  return { externalUserId, auth: { token, permanentToken } };
}

/** Signs in the member that an automated test names. Never in production. */
export async function checkAndInitialiseForAutomatedTests() {
  // Checks the build, too, as the remote settings may change the address.
  if (!envIsNotProd() || getEnvironment() === Environment.Production) return;
  const member = getInitialUser();
  if (!member) return;
  const last = userSlice.getUser(store.getState());
  // Requests for the last member may go out with the new tokens. Their refusal ends the session of
  // whoever is signed in by then.
  if (last?.externaluserid !== member.externalUserId) store.dispatch(userSlice.logout());
  await beginSession(member.auth);
  await fetchUser({ externaluserid: member.externalUserId });
  // Without a member's record nobody could end the session.
  if (!userSlice.getUser(store.getState())) await removeTokens();
  // The test may end the app at once, and expects the member to be signed in at the next start.
  await persistor.flush();
}

/** Whether a member is signed in; also true if the device can't read its records. */
async function isSignedIn(): Promise<boolean> {
  if (!userSlice.getUser(store.getState())) return hasUnreadRecords();
  return (await withTimeLimit(getPermanentToken(), 1000)) !== null;
}

/** Removes what is left of a member whose sign-out was interrupted, or whose record is lost. */
async function forgetLastMember(clearOrders: () => void) {
  if (await isSignedIn()) return;
  store.dispatch(userSlice.logout());
  clearOrders();
  await withTimeLimit(removeTokens(), 1000);
}

/** The work before the app is drawn. A failure is logged and doesn't stop the start. */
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
