import { logError, logInfo } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { analyticsSdk } from '#/core/platform/sdks/analyticsSdk';
import { attributionSdk } from '#/core/platform/sdks/attributionSdk';
import type { AttributionParams } from '#/core/platform/sdks/attributionSdk';
import { isRecord } from '#/core/records/isRecord';

/** The number of the analytics SDK's kit that handles links on iOS. */
const BRANCH_KIT = 80;

export const attributionReceived = 'BranchAttributionEmitter/attributionReceived';

const isBranchKitActive = () => analyticsSdk.isKitActive(BRANCH_KIT);

async function getAttributions(): Promise<AttributionParams | null> {
  const { linkParameters } = (await analyticsSdk.attributionResults())?.[BRANCH_KIT] ?? {};
  const parameters: unknown =
    typeof linkParameters === 'string' ? JSON.parse(linkParameters) : linkParameters;
  return isRecord(parameters) ? parameters : null;
}

/** The parameters of the link that brought the customer here; null when they are not known. */
export async function getBranchAttributions(): Promise<AttributionParams | null> {
  try {
    if (platformName !== 'ios') return await attributionSdk.latestParameters();
    return (await isBranchKitActive()) ? await getAttributions() : null;
  } catch (error) {
    logError(error);
    return null;
  }
}

/** Calls back for each link that is followed while the app runs; returns how to stop this. */
export function branchAttributionSubscription(callback: (params: AttributionParams) => void) {
  if (platformName === 'ios') {
    return attributionSdk.onNativeEvent(attributionReceived, (params) => {
      logInfo('Branch link received iOS');
      callback(params);
    });
  }
  return attributionSdk.subscribe(({ error, params }) => {
    if (error) {
      logError(new Error(error));
      return;
    }
    logInfo('Branch link received Android');
    if (params) callback(params);
  });
}
