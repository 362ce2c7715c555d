import type { GestureResponderEvent } from 'react-native';

/** In ms and points: taps closer than this are one double tap. */
export const DOUBLE_TAP_TIME = 300;
const DOUBLE_TAP_DISTANCE = 20;

/** The last tap, and the button that its double tap is meant for. */
let last = { button: {}, x: 0, y: 0, time: 0 };

/**
 * Whether a press is a further tap of a double tap that began on another button: the first tap has
 * moved or replaced what was under the finger.
 */
export function isStrayTap(event?: GestureResponderEvent): boolean {
  // Keys and screen readers press at no place; in a browser, a key may have no `nativeEvent` either.
  if (!event?.nativeEvent?.pageX) return false;
  // Browsers have no `timestamp`. Where there is one, `timeStamp` is late while the app is busy.
  const { pageX: x, pageY: y, timestamp: time = event.timeStamp } = event.nativeEvent;
  const isDoubleTap =
    time - last.time < DOUBLE_TAP_TIME && Math.hypot(x - last.x, y - last.y) < DOUBLE_TAP_DISTANCE;
  const button = isDoubleTap ? last.button : event.currentTarget;
  last = { button, x, y, time };
  return button !== event.currentTarget;
}
