import type { GestureResponderEvent, NativeTouchEvent } from 'react-native';

import { hasSlippedIn, isMouseDrag } from '#/ui-kit/components/layout/mouseDrag';

/** In ms and points: taps closer than this are one double tap. */
export const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_DISTANCE = 20;

/** The last tap, and the button that its double tap is meant for. */
let last = { button: {}, x: 0, y: 0, time: 0 };

/**
 * Whether a press isn't meant for its button: the end of a drag, one whose button came under the
 * finger meanwhile, or a further tap of a double tap that began on another button, as the first tap
 * has moved or replaced what was under the finger.
 */
export function isStrayTap(event?: GestureResponderEvent): boolean {
  // In a browser, a key may have none.
  if (!event?.nativeEvent) return false;
  const touch: NativeTouchEvent & { detail?: number } = event.nativeEvent;
  // Browsers have no `timestamp`. Where there is one, `timeStamp` is late while the app is busy.
  const { pageX: x, pageY: y, timestamp: time = event.timeStamp, detail } = touch;
  // Keys and screen readers press at no place. Safari names one, but counts no clicks.
  if (!x || detail === 0) return false;
  if (isMouseDrag() || hasSlippedIn(event.currentTarget)) return true;
  const isDoubleTap =
    time - last.time < DOUBLE_TAP_TIME && Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP_DISTANCE;
  const button = isDoubleTap ? last.button : event.currentTarget;
  last = { button, x, y, time };
  return button !== event.currentTarget;
}
