import { useEffect, useRef, useState } from 'react';

import { Environment, getEnvironment } from '#/core/config/environment';
import { logError } from '#/core/logging/logger';
import { fetchUser } from '#/core/member/memberCalls';
import { setTokens } from '#/core/member/sessionStorage';
import type { SessionTokens } from '#/core/member/userSlice';
import { launchArguments } from '#/core/platform/launchArguments';
import { switchCountryCode } from '#/core/utils/switchCountryCode';

declare global {
  /** Lets browser tests change the country while no screen does; absent in production. */
  var switchCountry: typeof switchCountryCode | undefined;
}

type InitState = 'Start' | 'In Progress' | 'Complete';

type TestMember = { externalUserId: string; auth: SessionTokens };

/** The member that a test runner wants signed in; null when a customer starts the app. */
export function getInitialUser(): TestMember | null {
  const { externalUserId, token, permanentToken } = launchArguments();
  if (!externalUserId || !token || !permanentToken) return null;
  return { externalUserId, auth: { token, permanentToken } };
}

/** Signs in the member of an automated test and lets it switch the country; never in production. */
export async function checkAndInitialiseForAutomatedTests() {
  if (getEnvironment() === Environment.Production) return;
  globalThis.switchCountry = switchCountryCode;
  const member = getInitialUser();
  if (!member) return;
  await setTokens(member.auth);
  await fetchUser({ externaluserid: member.externalUserId });
}

/** What has to be done before the first screen. A failed test sign-in doesn't keep the app shut. */
export async function initApp(setInitState: (state: InitState) => void) {
  await checkAndInitialiseForAutomatedTests().catch(logError);
  setInitState('Complete');
}

export function useAppInit(): { initState: InitState } {
  const [initState, setInitState] = useState<InitState>('Start');
  const isStarted = useRef(false);

  useEffect(() => {
    // In development React runs every effect twice.
    if (isStarted.current) return;
    isStarted.current = true;
    setInitState('In Progress');
    void initApp(setInitState);
  }, []);

  return { initState };
}
