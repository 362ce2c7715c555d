import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

/** In ms. */
const DOUBLE_TAP_TIME = 300;

type Props = { style?: StyleProp<ViewStyle> };

/**
 * Lies for a moment over what has just appeared, which can happen at once and under the finger that asked
 * for it: the second of two quick taps would press whatever has come to lie in the same place. Whenever
 * that is replaced, give the shield a new key.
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
