type SdkCall = { sdk: string; operation: string; details: unknown[] };

declare global {
  /** For browser tests. */
  var sdkCalls: SdkCall[] | undefined;
}

const KEPT_CALLS = 500;

/** The calls that the SDKs' stand-ins received, newest last. */
export const sdkCalls: SdkCall[] = [];
globalThis.sdkCalls = sdkCalls;

/** Records a call to an SDK's stand-in. */
export function recordSdkCall(sdk: string, operation: string, ...details: unknown[]) {
  sdkCalls.push({ sdk, operation, details });
  if (sdkCalls.length > KEPT_CALLS) sdkCalls.shift();
}
