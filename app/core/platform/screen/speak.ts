import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what nothing on the screen says. */
export function speak(text: string) {
  AccessibilityInfo.announceForAccessibility(text);
}
