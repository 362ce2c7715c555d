import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Makes a phone's screen reader say a text that appears without a press. Browsers do that by
 * themselves for the roles "alert" and "status".
 */
export function useAnnouncement(text: string | undefined) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
