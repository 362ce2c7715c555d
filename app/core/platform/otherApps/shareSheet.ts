import { Share } from 'react-native';

export type SharedContent = { title: string; message: string };

export type ShareResult = {
  action: 'sharedAction' | 'dismissedAction';
  /** What the customer shared it with, where the phone tells. */
  activityType?: string | null;
};

/** Lets the customer send a text to somebody; fails when the phone can't show its share sheet. */
export function openShareSheet(content: SharedContent): Promise<ShareResult> {
  return Share.share(content);
}
