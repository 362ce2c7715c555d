import { StyleSheet, View } from 'react-native';
import type { css } from 'react-native-reanimated';

/** A plain view, as browsers animate by style sheet. */
export const MovingView = View;

type Motion = Parameters<typeof css.create>[0][string];

const toMilliseconds = (time: unknown) => (typeof time === 'number' ? `${time}ms` : time);

/** Translates the styles of a motion for a browser's style sheet. */
const translate = ({ animationName, transitionProperty, ...motion }: Motion) => ({
  ...motion,
  animationKeyframes: animationName,
  animationDuration: toMilliseconds(motion.animationDuration),
  transitionProperty: [transitionProperty].flat().join(', ') || undefined,
  transitionDuration: toMilliseconds(motion.transitionDuration),
});

export const createMotion = (motions: Record<string, Motion>) =>
  StyleSheet.create(
    Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, translate(motion)])),
  );

const isStill = matchMedia('(prefers-reduced-motion: reduce)').matches;

/** Whether the customer prefers reduced motion; read once. */
export const useReducedMotion = () => isStill;
