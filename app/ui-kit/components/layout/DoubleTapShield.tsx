import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { DOUBLE_TAP_TIME, isStrayTap } from '#/ui-kit/components/layout/isStrayTap';

type Props = { style?: StyleProp<ViewStyle> };

/**
 * Covers new content for a moment. A finger that taps once more would otherwise meet what has just
 * appeared: a field, a map, or a button that came late with an answer. Quick taps on buttons that
 * only move are left to `isStrayTap`. Whenever the content changes, give the shield a new key.
 */
export function DoubleTapShield({ style }: Props) {
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, []);

  if (isSettled) return null;
  return (
    <View
      onStartShouldSetResponder={() => true}
      // Has the tap counted as one that may be followed by another, after the shield has gone.
      onResponderRelease={isStrayTap}
      style={[StyleSheet.absoluteFill, style]}
    />
  );
}
