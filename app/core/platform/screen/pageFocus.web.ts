/// <reference lib="dom.iterable" />

/** Marks the end of each screen. */
export const screenMark = { 'data-screen': '' };

const screenOrDialog = '[data-screen], [role="dialog"]';
const headings = 'h1, [role="heading"]';
const controls = 'a[href], button, input, textarea, [tabindex="0"]';

type Use = {
  element: HTMLElement;
  surroundings: HTMLElement[];
  /** The mark of the screen that was in front. */
  screen?: HTMLElement;
};

/** The elements that have had the focus, newest first, each with its ancestors. */
let uses: Use[] = [];
/** Customers never go back further than this. */
const MEMORY = 50;

/** The element in use while it is disabled, as many buttons are at work. */
let atWork: HTMLElement | undefined;

function listAncestors(element: HTMLElement): HTMLElement[] {
  const ancestors: HTMLElement[] = [];
  for (let next = element.parentElement; next; next = next.parentElement) ancestors.push(next);
  return ancestors;
}

const isCovered = (element: HTMLElement) =>
  [element, ...listAncestors(element)].some(({ inert }) => inert);

const isInSight = (element: HTMLElement) => element.isConnected && !isCovered(element);

const isUsable = (element: HTMLElement) =>
  !element.matches(':disabled, [aria-disabled="true"]') && isInSight(element);

const findAll = (place: ParentNode, selector: string) =>
  [...place.querySelectorAll<HTMLElement>(selector)].filter(isUsable);

/** The mark of the screen in front; none while a dialog covers it. */
const findScreen = () => findAll(document, '[data-screen]').at(0);

/** Whether a phone would open its keyboard, unasked, if the element got the focus. */
const opensKeyboard = (element: HTMLElement) =>
  element.matches('input, textarea') && matchMedia('(pointer: coarse)').matches;

/** Whether the element alone was disabled or removed, not its whole screen or dialog. */
function isLostAlone(element: HTMLElement): boolean {
  if (element.isConnected) return !isCovered(element);
  const lost = element.getRootNode();
  return (
    lost instanceof Element && !lost.matches(screenOrDialog) && !lost.querySelector(screenOrDialog)
  );
}

function findNearby({ surroundings }: Use): HTMLElement | undefined {
  for (const place of surroundings.filter(isUsable)) {
    const control = findAll(place, controls).find(
      (element) => element.tabIndex >= 0 && !opensKeyboard(element),
    );
    if (control) return control;
  }
  return undefined;
}

/** The open dialog, or the heading of the screen in front. */
function findBeginning(): HTMLElement | undefined {
  const beginning =
    findAll(document, 'body > [role="dialog"]').at(-1) ?? findAll(document, headings).at(0);
  if (!beginning) return undefined;
  beginning.tabIndex = -1;
  // There is nothing to press.
  beginning.style.outline = 'none';
  return beginning;
}

function findPlace(interrupted?: Element | null): HTMLElement | undefined {
  const screen = findScreen();
  for (const use of uses) {
    const { element } = use;
    if (element === interrupted && isUsable(element)) return element;
    // The tabs, too, count only for the screen on which they were used.
    if (use.screen === screen) {
      if (isInSight(element) && !opensKeyboard(element)) return element;
      if (isLostAlone(element)) return findNearby(use);
    }
    // A new screen covers the element, so earlier elements don't matter.
    if (element.isConnected && isCovered(element) && !element.closest('[role="dialog"]')) break;
  }
  return findBeginning();
}

/**
 * Moves the focus when the focused element is removed or covered. It goes to a control nearby; after
 * a screen or dialog has closed, to the element used before; on a new one, to its beginning. On a
 * phone, text fields are left out, save the one that a closed dialog `interrupted`. A disabled
 * element has it back later: a second Enter must not press another one, and Tab goes on from there.
 */
export function restoreFocus(interrupted?: Element | null) {
  const { activeElement, body } = document;
  const isLost =
    !(activeElement instanceof HTMLElement) || activeElement === body || !isUsable(activeElement);
  // The customer pressed an empty place, and the last element can still be used.
  const isLeft = () => uses.length > 0 && uses[0].element !== atWork && isUsable(uses[0].element);
  const place = isLost && !isLeft() ? findPlace(interrupted) : undefined;
  place?.focus({ preventScroll: true });
  atWork = place && !isUsable(place) ? place : undefined;
}

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement)) return;
  const use = { element: target, surroundings: listAncestors(target), screen: findScreen() };
  uses = [use, ...uses.filter(({ element }) => element !== target)].slice(0, MEMORY);
});

/** Calls `restoreFocus` after each change of the page; returns a function that stops this. */
export function watchFocus(): () => void {
  const observer = new MutationObserver(() => {
    // Until an element has had the focus, the browser's own order applies.
    if (uses.length > 0) restoreFocus();
  });
  observer.observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['inert', 'disabled', 'aria-disabled'],
  });
  return () => observer.disconnect();
}
