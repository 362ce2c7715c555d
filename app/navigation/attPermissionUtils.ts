import { tracking } from '#/core/platform/device/tracking';
import type { TrackingStatus } from '#/core/platform/device/tracking';
import { analyticsSdk } from '#/core/platform/sdks/analyticsSdk';

const statusCodes: Record<TrackingStatus, number> = {
  notDetermined: 0,
  restricted: 1,
  denied: 2,
  authorised: 3,
  unavailable: 3,
};

/** The advertising id that iOS gives for a customer who has refused to be tracked. */
const NO_ID = '00000000-0000-0000-0000-000000000000';

/** Asks once whether the app may track the customer across apps, and tells analytics the answer. */
async function handleAttPermission() {
  const current = await tracking.status();
  const status = current === 'notDetermined' ? await tracking.request() : current;
  analyticsSdk.setTrackingStatus(statusCodes[status]);

  const iosAdvertiserIdentity = tracking.advertisingId();
  if (iosAdvertiserIdentity && iosAdvertiserIdentity !== NO_ID) {
    await analyticsSdk.modifyIdentity({ iosAdvertiserIdentity });
  }
}

export const attPermissionUtils = () => ({ handleAttPermission });
