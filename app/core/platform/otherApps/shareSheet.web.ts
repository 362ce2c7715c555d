import type { SharedContent, ShareResult } from '#/core/platform/otherApps/shareSheet';

const failedWith = (error: unknown, name: string) =>
  error instanceof DOMException && error.name === name;

/** A box from which the text can be copied. */
const offerForCopying = ({ title, message }: SharedContent): ShareResult => ({
  action: window.prompt(title, message) === null ? 'dismissedAction' : 'sharedAction',
});

export async function openShareSheet(content: SharedContent): Promise<ShareResult> {
  if (!('share' in navigator)) return offerForCopying(content);
  try {
    await navigator.share({ title: content.title, text: content.message });
    return { action: 'sharedAction' };
  } catch (error) {
    if (failedWith(error, 'AbortError')) return { action: 'dismissedAction' };
    // The press that asked for the sheet is too long ago for some browsers.
    if (failedWith(error, 'NotAllowedError')) return offerForCopying(content);
    throw error;
  }
}
