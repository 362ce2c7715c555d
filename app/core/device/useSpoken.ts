import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/**
 * Has a phone's screen reader say a text that has appeared without a press on it. Browsers read out
 * what has the role "alert" or "status".
 */
export function useSpoken(text: string | undefined) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
