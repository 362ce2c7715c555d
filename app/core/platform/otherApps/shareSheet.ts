import { Share } from 'react-native';

export type SharedContent = { title: string; message: string };

export type ShareResult = {
  action: 'sharedAction' | 'dismissedAction';
  /** The app that the customer chose, if the phone tells. */
  activityType?: string | null;
};

/** Lets the customer send a text to somebody; rejects if the share sheet can't be shown. */
export function openShareSheet(content: SharedContent): Promise<ShareResult> {
  return Share.share(content);
}
