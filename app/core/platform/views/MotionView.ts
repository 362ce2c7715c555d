import Animated, { css, useReducedMotion } from 'react-native-reanimated';

/** An animated view for what the start draws. In a browser it needs no library. */
export const MotionView = Animated.View;

/** Creates styles with transitions and animations for a `MotionView`. */
export const createMotion = css.create;

export { useReducedMotion };
