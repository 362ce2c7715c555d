import { Platform, type GestureResponderEvent } from 'react-native';

type KeyDownEvent = {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: { click?: () => void };
  preventDefault: () => void;
};

/** Listens to the keyboard while a view has the focus; only in browsers. */
export function onBrowserKeyDown(onKeyDown: (event: KeyDownEvent) => void) {
  return Platform.OS === 'web' ? { onKeyDown } : undefined;
}

/** Lets the space bar press a choice, which browsers do for buttons only. */
export const spaceBarPresses = onBrowserKeyDown((event) => {
  if (event.key !== ' ' || event.target !== event.currentTarget) return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click?.();
});

/** Lets Enter press a link; browsers only do that for links with an address. */
export const enterPresses = onBrowserKeyDown(({ key, repeat, currentTarget }) => {
  if (key === 'Enter' && !repeat) currentTarget.click?.();
});

type ClickEvent = { detail: number };

/** Lets keyboards and screen readers press what others drag. Their clicks have `detail` 0. */
export function onBrowserPress(onPress: () => void) {
  if (Platform.OS !== 'web') return undefined;
  return {
    onClick: ({ detail }: ClickEvent) => detail === 0 && onPress(),
    ...onBrowserKeyDown((event) => {
      if (event.key !== ' ' && event.key !== 'Enter') return;
      event.preventDefault();
      if (!event.repeat) onPress();
    }),
  };
}

/** Tells whether a finger touches a text; browsers only report a press when it has ended. */
export function onBrowserTouch(onChange: (isTouched: boolean) => void) {
  if (Platform.OS !== 'web') return undefined;
  const release = () => onChange(false);
  return { onTouchStart: () => onChange(true), onTouchEnd: release, onTouchCancel: release };
}

/**
 * Keeps the end of a touch from pressing something else. In a browser it would press what is under
 * the finger by then, if the touched view has gone.
 */
export function ignoreBrowserRelease({ nativeEvent }: GestureResponderEvent) {
  if (Platform.OS !== 'web') return;
  // In a browser the target is an HTML element, which gets the event even after it was removed.
  const element = Object(nativeEvent.target) as EventTarget;
  element.addEventListener('touchend', (event) => event.preventDefault(), { once: true });
}

/**
 * For the `ref` of a view that follows a finger sideways. Chrome takes a quick swipe for a throw,
 * even where it scrolls nothing, and ignores the next press, as it would only stop the throw.
 */
export function ownBrowserSwipes(view: unknown) {
  if (Platform.OS !== 'web' || !(view instanceof HTMLElement)) return;
  let start = { x: 0, y: 0 };
  view.addEventListener(
    'touchstart',
    ({ touches: [{ clientX: x, clientY: y }] }) => void (start = { x, y }),
    { passive: true },
  );
  view.addEventListener(
    'touchmove',
    (event) => {
      const [{ clientX, clientY }] = event.touches;
      const right = Math.abs(clientX - start.x);
      // The hand of a press moves a little, too.
      if (event.cancelable && right > 10 && right > Math.abs(clientY - start.y))
        event.preventDefault();
    },
    { passive: false },
  );
}

type FocusEvent = { target: unknown };

/** Tells whether a view has the focus because of the keyboard, as a touch focuses a view, too. */
export function onBrowserKeyFocus(onChange: (isInUse: boolean) => void) {
  if (Platform.OS !== 'web') return undefined;
  return {
    onFocus: ({ target }: FocusEvent) => onChange((target as Element).matches(':focus-visible')),
    onBlur: () => onChange(false),
  };
}

type BlurEvent = {
  currentTarget: { contains?: (element: unknown) => boolean };
  relatedTarget?: unknown;
};

/** Whether the focus only moves to another element within the same view; always false on phones. */
export function keepsFocusInside(event: object): boolean {
  const { currentTarget, relatedTarget } = event as BlurEvent;
  return Boolean(relatedTarget && currentTarget.contains?.(relatedTarget));
}

/**
 * Keeps the focus in a text field when the customer presses its suggestions. In a browser the press
 * would otherwise move the focus first, and a list that closes on blur would be gone.
 */
export const keepsFieldFocused =
  Platform.OS === 'web'
    ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() }
    : undefined;
