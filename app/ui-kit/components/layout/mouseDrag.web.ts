/** In points: a hand that only presses moves the mouse less. */
const SHAKY_HAND = 20;

let start = { x: 0, y: 0 };
let isDrag = false;

window.addEventListener(
  'mousedown',
  ({ clientX: x, clientY: y }) => {
    start = { x, y };
    isDrag = false;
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
