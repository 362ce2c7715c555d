import Animated, { css, useReducedMotion } from 'react-native-reanimated';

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
  const isStill = useReducedMotion();
  return (
    <Animated.View
      style={[{ width: size, height: size }, active && !isStill && animations.pulse]}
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

const animations = css.create({
  pulse: {
    animationName: {
      from: { transform: [{ scale: 1 }] },
      '50%': { transform: [{ scale: 1.2 }] },
      to: { transform: [{ scale: 1 }] },
    },
    animationDuration: 1000,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
  },
});
