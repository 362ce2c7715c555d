export type SdkCall = { sdk: string; operation: string; details: unknown[] };

declare global {
  /** What the stand-ins of outside SDKs were told, newest last; browser tests read it. */
  var sdkCalls: SdkCall[] | undefined;
}

const KEPT_CALLS = 500;

/** What outside SDKs were told, newest last. */
export const sdkCalls: SdkCall[] = [];
globalThis.sdkCalls = sdkCalls;

/** Notes a call to an SDK that has only a stand-in here. */
export function recordSdkCall(sdk: string, operation: string, ...details: unknown[]) {
  sdkCalls.push({ sdk, operation, details });
  if (sdkCalls.length > KEPT_CALLS) sdkCalls.shift();
}
