import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

const DOUBLE_TAP_TIME = 300;

type Props = { style?: StyleProp<ViewStyle> };

/**
 * Covers new content for a moment. The second of two quick taps would otherwise press whatever has
 * just appeared under the finger. Whenever the content changes, give the shield a new key.
 */
export function DoubleTapShield({ style }: Props) {
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setIsSettled(true), DOUBLE_TAP_TIME);
    return () => clearTimeout(timer);
  }, []);

  if (isSettled) return null;
  return <View onStartShouldSetResponder={() => true} style={[StyleSheet.absoluteFill, style]} />;
}
