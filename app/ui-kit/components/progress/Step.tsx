import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { StepCircleEmpty, StepCircleFilled } from '#/ui-kit/components/progress/StepCircle';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  filled: boolean;
  active: boolean;
  size?: number;
  testID?: string;
};

/** A circle of a progress bar, which pulses while its step is the current one. */
export function Step({ filled, active, size = 30, testID }: Props) {
  const pulse = useSharedValue(0);

  useEffect(() => {
    if (active) {
      pulse.set(0);
      pulse.set(withRepeat(withTiming(1, { duration: 1000, easing: Easing.linear }), -1));
    } else {
      pulse.set(withTiming(0, { duration: 100 }));
    }
    return () => cancelAnimation(pulse);
  }, [active, pulse]);

  const pulsing = useAnimatedStyle(() => ({
    transform: [{ scale: interpolate(pulse.get(), [0, 0.5, 1], [1, 1.2, 1]) }],
  }));

  return (
    <Animated.View
      style={[{ width: size, height: size }, pulsing]}
      testID={testID}
      data-active={active}
      data-filled={filled}
      // React Native for browsers turns `dataSet` into data attributes.
      {...{ dataSet: { active, filled } }}
    >
      {filled || active ? (
        <StepCircleFilled fill={colors.secondary} size="100%" />
      ) : (
        <StepCircleEmpty fill={colors.darkerGray} size="100%" />
      )}
    </Animated.View>
  );
}
