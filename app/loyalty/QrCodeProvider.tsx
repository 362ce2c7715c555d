import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { QrCodeRefreshError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { useUser } from '#/core/member/UserProvider';
import type { UserRecord } from '#/core/member/userSlice';
import type { QrCodeData } from '#/loyalty/getQrCode';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';

/** The service's answer when it issues no codes that run out. */
export const FEATURE_OFF_SERVER = '400.refreshQrCodeDisable';

const DEFAULT_VALIDITY = 30;

/** The code of the member's own record, which never runs out. */
type StaticQrCode = { qrCode?: string; id: string };

type QrCodeContextValue = {
  /** The code to show; none without a member, or before the first one was issued. */
  qrCodeData: QrCodeData | StaticQrCode | null;
  /** Fetches a new code if the member's own has run out, or in any case if forced. Never fails. */
  refresh: (force?: boolean) => Promise<void>;
  isLoading: boolean;
  /** For a view that shows a forced refresh a moment before it begins. */
  setIsLoading: (isLoading: boolean) => void;
  /** The member's last fetch failed. */
  hasError: boolean;
  /** In milliseconds; null for a code that never runs out, and without one. */
  qrCodeExpiryDateTime: number | null;
};

/** Empty outside the provider, where nobody asks in the running app. */
export const QrCodeContext = createContext({} as QrCodeContextValue);

/** The signed-in member's code for the counter. */
export const useQrCode = () => useContext(QrCodeContext);

export const convertMinutesToMilliseconds = (minutes: number) => minutes * 60 * 1000;

/** When a code runs out on the phone's clock, which may differ from that of its issue. */
export function calculateExpiryDateTime(data: QrCodeData | null, minutes: number): number | null {
  if (!data) return null;
  const { timestamp, receivedAt = timestamp } = data;
  return receivedAt + convertMinutesToMilliseconds(minutes > 0 ? minutes : DEFAULT_VALIDITY);
}

const staticCodeOf = ({ qrCode, externaluserid }: UserRecord): StaticQrCode => ({
  qrCode,
  id: externaluserid,
});

/** Keeps the member's code for the counter, and has it replaced when it has run out. */
export function QrCodeProvider({ children }: PropsWithChildren) {
  const { user } = useUser();
  const { isQrCodeRefreshEnabled, qrCodeValidityMinutes } = useConfig();
  const lastCode = useQrCodeStore((state) => state.qrCodeData);
  const [isLoading, setIsLoading] = useState(false);
  const [failedFor, setFailedFor] = useState<string | null>(null);
  const [isSwitchedOff, setSwitchedOff] = useState(false);
  const oneAtATime = useOneAtATime();

  // Whoever signs in again starts afresh.
  if (!user && failedFor) setFailedFor(null);

  const isRefreshOn = isQrCodeRefreshEnabled && !isSwitchedOff;
  // The phone may have been somebody else's a moment ago.
  const ownCode = isRefreshOn && lastCode?.userId === user?.externaluserid ? lastCode : null;

  async function replaceCode(force: boolean) {
    const { qrCodeData, refresh: fetchCode, clear } = useQrCodeStore.getState();
    // Read when it is asked for: the caller may have waited since it was drawn.
    const memberId = readMemberId();
    if (!memberId || !isRefreshOn) {
      clear();
      setIsLoading(false);
      return;
    }

    const expiry = calculateExpiryDateTime(qrCodeData, qrCodeValidityMinutes) ?? 0;
    const isGood = qrCodeData?.userId === memberId && expiry > Date.now();
    if (isGood && !force) return;

    setIsLoading(true);
    try {
      await fetchCode(memberId);
      setFailedFor(null);
    } catch (error) {
      logError(error, QrCodeRefreshError.RefreshError);
      if (error instanceof Error && error.message === FEATURE_OFF_SERVER) setSwitchedOff(true);
      else setFailedFor(memberId);
    }
    setIsLoading(false);
  }

  const value: QrCodeContextValue = {
    qrCodeData: user && !isRefreshOn ? staticCodeOf(user) : ownCode,
    refresh: (force = false) => oneAtATime(() => replaceCode(force)),
    isLoading,
    setIsLoading,
    hasError: isRefreshOn && failedFor !== null && failedFor === user?.externaluserid,
    qrCodeExpiryDateTime: calculateExpiryDateTime(ownCode, qrCodeValidityMinutes),
  };
  return <QrCodeContext value={value}>{children}</QrCodeContext>;
}
