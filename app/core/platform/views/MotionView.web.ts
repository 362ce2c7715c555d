import { StyleSheet, View } from 'react-native';
import type { css } from 'react-native-reanimated';

/** A plain view, as browsers animate by style sheet. */
export const MotionView = View;

type Motion = Parameters<typeof css.create>[0][string];

const toMilliseconds = (time: unknown) => (typeof time === 'number' ? `${time}ms` : time);

type Pose = { transform?: Record<string, string | number>[] };

const toText = ([name, value]: [string, string | number]) =>
  `${name}(${value}${typeof value === 'number' && name.startsWith('translate') ? 'px' : ''})`;

/** React Native for browsers translates transforms in a style, but not in an animation's steps. */
const writeOut = ({ transform, ...pose }: Pose) => ({
  ...pose,
  transform: transform?.flatMap(Object.entries).map(toText).join(' '),
});

const writeOutAll = (steps: object) =>
  Object.fromEntries(Object.entries(steps).map(([time, pose]) => [time, writeOut(pose)]));

/** Translates the styles of a motion for a browser's style sheet. */
const translate = ({ animationName, transitionProperty, ...motion }: Motion): object => ({
  ...motion,
  animationKeyframes: animationName && writeOutAll(Object(animationName)),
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
