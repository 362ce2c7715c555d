import type { DimensionValue } from 'react-native';

const smallestTarget = 44;

/**
 * How far beyond its edges something of that size has to take presses for a finger to find it: its
 * `hitSlop`, which phones know. Browsers have it from the style sheet in public/index.html.
 */
export function touchMargin(size: DimensionValue): number {
  return typeof size === 'number' ? Math.max(0, (smallestTarget - size) / 2) : 0;
}
