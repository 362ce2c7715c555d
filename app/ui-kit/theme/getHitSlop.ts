import type { DimensionValue } from 'react-native';

const smallestTarget = 44;

/**
 * The `hitSlop` that makes something of this size large enough to touch. It works on phones; in
 * browsers the style sheet in public/index.html does this.
 */
export function getHitSlop(size: DimensionValue): number {
  return typeof size === 'number' ? Math.max(0, (smallestTarget - size) / 2) : 0;
}
