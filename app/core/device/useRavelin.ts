import { useConfig } from '#/core/config/ConfigProvider';
import { RavelinError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { RavelinModule } from '#/core/platform/sdks/fraudDetection';
import { withTimeLimit } from '#/core/time/withTimeLimit';

const TIME_OUT = 30_000;

/** Calls the fraud detection. A failure is logged and never disturbs an order. */
async function guarded<Answer>(call: () => Promise<Answer>): Promise<Answer | undefined> {
  try {
    return await withTimeLimit(call(), TIME_OUT);
  } catch (error) {
    logError(error, RavelinError.RavelinError);
    return undefined;
  }
}

/** The fraud detection; it gets no calls while its feature is off. */
export function useRavelin() {
  const { enableFraudDetection } = useConfig();

  async function trackFingerprint(userId?: string): Promise<void> {
    if (!enableFraudDetection) return;
    await guarded(() =>
      userId ? RavelinModule.trackFingerprintWithUserId(userId) : RavelinModule.trackFingerprint(),
    );
  }

  async function getDeviceId(): Promise<string | undefined> {
    return enableFraudDetection ? guarded(RavelinModule.getDeviceId) : undefined;
  }

  async function getDeviceHash(): Promise<string | undefined> {
    await trackFingerprint();
    return getDeviceId();
  }

  return { trackFingerprint, getDeviceId, getDeviceHash };
}
