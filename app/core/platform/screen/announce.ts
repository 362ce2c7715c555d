import { AccessibilityInfo } from 'react-native';

/** Makes a screen reader say a text that isn't on the screen. */
export function announce(text: string) {
  AccessibilityInfo.announceForAccessibility(text);
}
