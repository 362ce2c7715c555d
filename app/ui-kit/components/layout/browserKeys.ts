import { Platform, type GestureResponderEvent } from 'react-native';

type KeyDownEvent = {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: { click?: () => void };
  preventDefault: () => void;
};

/** Listens to the keys that a focused view gets in a browser; phones operate it in their own way. */
export function onBrowserKeyDown(onKeyDown: (event: KeyDownEvent) => void) {
  return Platform.OS === 'web' ? { onKeyDown } : undefined;
}

/** Lets the space bar press a choice, as people expect; by itself it only presses buttons. */
export const spaceBarPresses = onBrowserKeyDown((event) => {
  if (event.key !== ' ' || event.target !== event.currentTarget) return;
  event.preventDefault();
  if (!event.repeat) event.currentTarget.click?.();
});

/** Lets Enter press a link, as people expect; by itself it only presses those that have an address. */
export const enterPresses = onBrowserKeyDown(({ key, repeat, currentTarget }) => {
  if (key === 'Enter' && !repeat) currentTarget.click?.();
});

type ClickEvent = { detail: number };

/** Lets keys and screen readers press what others drag: their clicks come without a pointer. */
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

/** Tells whether a finger lies on a text, whose presses browsers report only when they are over. */
export function onBrowserTouch(onChange: (isTouched: boolean) => void) {
  if (Platform.OS !== 'web') return undefined;
  const release = () => onChange(false);
  return { onTouchStart: () => onChange(true), onTouchEnd: release, onTouchCancel: release };
}

/**
 * Keeps the end of a touch from pressing what comes to lie under the finger meanwhile, as it would in
 * a browser once the touched view has gone.
 */
export function ignoreBrowserRelease({ nativeEvent }: GestureResponderEvent) {
  if (Platform.OS !== 'web') return;
  // In a browser the target is an element, which hears of the end also when it has gone.
  const element = Object(nativeEvent.target) as EventTarget;
  element.addEventListener('touchend', (event) => event.preventDefault(), { once: true });
}

type FocusEvent = { target: unknown };

/** Tells whether keys have brought the focus into a view, which a touch does, too. */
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

/** Whether the focus only moves on within the view that listens, as keys do it in a browser. */
export function keepsFocusInside(event: object): boolean {
  const { currentTarget, relatedTarget } = event as BlurEvent;
  return Boolean(relatedTarget && currentTarget.contains?.(relatedTarget));
}

/**
 * Lets presses on what lies under a text field leave the field focused. In a browser they would first
 * take its focus, and a list that is only open meanwhile would go before it is pressed.
 */
export const keepsFieldFocused =
  Platform.OS === 'web'
    ? { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() }
    : undefined;
