/// <reference lib="dom.iterable" />

/** Marks the end of each screen. */
export const screenMark = { 'data-screen': '' };

const screenOrDialog = '[data-screen], [role="dialog"]';
const headings = 'h1, [role="heading"]';
const controls = 'a[href], button, input, textarea, [tabindex="0"]';

type Use = { element: HTMLElement; surroundings: HTMLElement[] };

/** What has had the focus, from the latest on, each with what lay around it from near to far. */
let uses: Use[] = [];
/** More than anybody goes back. */
const MEMORY = 50;

function listAncestors(element: HTMLElement): HTMLElement[] {
  const ancestors: HTMLElement[] = [];
  for (let next = element.parentElement; next; next = next.parentElement) ancestors.push(next);
  return ancestors;
}

const isCovered = (element: HTMLElement) =>
  [element, ...listAncestors(element)].some(({ inert }) => inert);

const isUsable = (element: HTMLElement) =>
  element.isConnected &&
  !element.matches(':disabled, [aria-disabled="true"]') &&
  !isCovered(element);

const findAll = (place: ParentNode, selector: string) =>
  [...place.querySelectorAll<HTMLElement>(selector)].filter(isUsable);

/** Whether it was disabled or taken away by itself, not with its whole screen or dialog. */
function isLostAlone(element: HTMLElement): boolean {
  if (element.isConnected) return !isCovered(element);
  const lost = element.getRootNode();
  return (
    lost instanceof Element && !lost.matches(screenOrDialog) && !lost.querySelector(screenOrDialog)
  );
}

function findNearby({ surroundings }: Use): HTMLElement | undefined {
  for (const place of surroundings.filter(isUsable)) {
    const control = findAll(place, controls).find(({ tabIndex }) => tabIndex >= 0);
    if (control) return control;
  }
  return undefined;
}

/** The open dialog itself, or the heading of the screen in front. */
function findBeginning(): HTMLElement | undefined {
  const beginning =
    findAll(document, 'body > [role="dialog"]').at(-1) ?? findAll(document, headings).at(0);
  if (beginning) beginning.tabIndex = -1;
  return beginning;
}

function findPlace(): HTMLElement | undefined {
  for (const use of uses) {
    const { element } = use;
    if (isUsable(element)) return element;
    if (isLostAlone(element)) return findNearby(use);
    // Whatever has covered its screen is newer than all that was used before.
    if (element.isConnected && !element.closest('[role="dialog"]')) break;
  }
  return findBeginning();
}

/**
 * Finds a new place for the focus when what had it is gone, disabled or covered: a control close by, what was
 * in use before the screen or dialog that has gone, or the beginning of the one that has come.
 */
export function keepFocus() {
  const { activeElement, body } = document;
  const isLost =
    !(activeElement instanceof HTMLElement) || activeElement === body || !isUsable(activeElement);
  // Who has pressed beside everything has lost nothing.
  if (!isLost || (uses.length > 0 && isUsable(uses[0].element))) return;
  findPlace()?.focus({ preventScroll: true });
}

document.addEventListener('focusin', ({ target }) => {
  if (!(target instanceof HTMLElement)) return;
  const use = { element: target, surroundings: listAncestors(target) };
  uses = [use, ...uses.filter(({ element }) => element !== target)].slice(0, MEMORY);
});

/** Keeps the focus through all changes of the page, until the result is called. */
export function watchFocus(): () => void {
  const observer = new MutationObserver(() => {
    // Before anything was in use, the page begins where browsers begin it.
    if (uses.length > 0) keepFocus();
  });
  observer.observe(document, {
    subtree: true,
    childList: true,
    attributeFilter: ['inert', 'disabled', 'aria-disabled'],
  });
  return () => observer.disconnect();
}
