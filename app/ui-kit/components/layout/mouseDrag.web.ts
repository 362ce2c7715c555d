/** In points: a hand that only presses moves the mouse less. */
const SHAKY_HAND = 20;

let start = { x: 0, y: 0 };
let isDrag = false;

/** What the last press began on, and where that stood then. */
let pressed: { element: Element; left: number; top: number } | undefined;

window.addEventListener(
  'pointerdown',
  ({ clientX: x, clientY: y, target }) => {
    start = { x, y };
    isDrag = false;
    if (!(target instanceof Element)) return;
    const { left, top } = target.getBoundingClientRect();
    pressed = { element: target, left, top };
  },
  { capture: true },
);

window.addEventListener(
  'mousemove',
  ({ buttons, clientX, clientY }) => {
    if (buttons && Math.hypot(clientX - start.x, clientY - start.y) > SHAKY_HAND) isDrag = true;
  },
  { capture: true },
);

/** Whether the mouse was moved while it was last pressed. Browsers report a click even so. */
export const isMouseDrag = () => isDrag;

/**
 * Whether a press meets a button only because what it began on has moved away, as in a list that is
 * still sliding. Browsers press what lies under the finger when it leaves.
 */
export function hasSlippedIn(button: unknown): boolean {
  if (!pressed?.element.isConnected || !(button instanceof Element)) return false;
  if (button.contains(pressed.element)) return false;
  const { left, top } = pressed.element.getBoundingClientRect();
  return Math.hypot(left - pressed.left, top - pressed.top) > SHAKY_HAND;
}
