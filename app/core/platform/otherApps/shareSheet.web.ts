import type { SharedContent, ShareResult } from '#/core/platform/otherApps/shareSheet';
import { localizeString } from '#/core/texts/localizeString';

const failedWith = (error: unknown, name: string) =>
  error instanceof DOMException && error.name === name;

/** Asks the customer to copy the text, which the browser has selected already. */
function offerForCopying({ message }: SharedContent): ShareResult {
  const answer = window.prompt(localizeString('rewardShare.copyPrompt'), message);
  return { action: answer === null ? 'dismissedAction' : 'sharedAction' };
}

export async function openShareSheet(content: SharedContent): Promise<ShareResult> {
  if (!('share' in navigator)) return offerForCopying(content);
  try {
    await navigator.share({ title: content.title, text: content.message });
    return { action: 'sharedAction' };
  } catch (error) {
    if (failedWith(error, 'AbortError')) return { action: 'dismissedAction' };
    // Some browsers refuse the sheet when the press that asked for it is too long ago.
    if (failedWith(error, 'NotAllowedError')) return offerForCopying(content);
    throw error;
  }
}
