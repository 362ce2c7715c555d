import Animated, { css, useReducedMotion } from 'react-native-reanimated';

/** A view that moves by itself, for what a start draws: in a browser it comes without a library. */
export const MovingView = Animated.View;

/** Styles with transitions and animations, for a `MovingView`. */
export const createMotion = css.create;

export { useReducedMotion };
