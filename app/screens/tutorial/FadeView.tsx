import { useEffect, type PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

type Props = PropsWithChildren<{ visible: boolean; style?: StyleProp<ViewStyle> }>;

/** Fades its children in and out; faded out they stay mounted, but out of reach. */
export function FadeView({ children, visible, style }: Props) {
  const opacity = useSharedValue(0);

  useEffect(() => {
    opacity.set(withTiming(visible ? 1 : 0, { duration: 150 }));
  }, [visible, opacity]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      aria-hidden={!visible}
      pointerEvents={visible ? 'auto' : 'none'}
      style={[style, fading]}
    >
      {children}
    </Animated.View>
  );
}
