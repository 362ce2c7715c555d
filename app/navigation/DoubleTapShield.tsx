import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';

/** In ms. */
const DOUBLE_TAP_TIME = 300;

/**
 * Lies over a screen that has just appeared, which can happen at once and under the finger that led there:
 * the second of two quick taps would press whatever has come to lie in the same place.
 */
function DoubleTapShield() {
  const isFocused = useIsFocused();
  const [isSettled, setIsSettled] = useState(false);

  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setIsSettled(true), DOUBLE_TAP_TIME);
    return () => {
      clearTimeout(timer);
      setIsSettled(false);
    };
  }, [isFocused]);

  if (isSettled) return null;
  return <View onStartShouldSetResponder={() => true} style={StyleSheet.absoluteFill} />;
}

/** The layout of a navigator whose screens are kept from double taps. */
export const withDoubleTapShield = ({ children }: { children: ReactElement }) => (
  <>
    {children}
    <DoubleTapShield />
  </>
);
