import { useCountdown } from '#/ui-kit/orders/useCountdown';

/** The whole seconds left until a moment; 0 once it has passed, and without one. */
export function useSecondsUntil(moment?: number): number {
  return Math.max(0, Math.ceil(useCountdown(moment) / 1000));
}
