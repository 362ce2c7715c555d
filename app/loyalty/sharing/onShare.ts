import { logError, logInfo } from '#/core/logging/logger';
import { openShareSheet } from '#/core/platform/otherApps/shareSheet';
import type { SharedContent, ShareResult } from '#/core/platform/otherApps/shareSheet';

/** Opens the phone's share sheet. Never fails, but answers nothing when the sheet does. */
export async function onShare(content: SharedContent): Promise<ShareResult | undefined> {
  // The message isn't logged: whoever reads the link in it can claim the reward.
  logInfo('Share initialised');
  try {
    const result = await openShareSheet(content);
    const { action, activityType } = result;
    if (action === 'dismissedAction') logInfo('Share dialog dismissed');
    else if (activityType) logInfo(`Success sharing content via activityType ${activityType}`);
    else logInfo('Success sharing content');
    return result;
  } catch (error) {
    logInfo('Error sharing content');
    logError(error);
    return undefined;
  }
}
