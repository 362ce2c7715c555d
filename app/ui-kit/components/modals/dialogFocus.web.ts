/// <reference lib="dom.iterable" />

const dialogs = '[role="dialog"]';
const openDialogs: { element: HTMLElement; onEscape: () => void }[] = [];
/** The element that was last in use in each dialog and, under the body, in the page itself. */
const lastFocused = new WeakMap<Element, HTMLElement>();

document.addEventListener('focusin', ({ target }) => {
  if (target instanceof HTMLElement) {
    lastFocused.set(target.closest(dialogs) ?? document.body, target);
  }
});

// On the document, since nothing has the focus when the button in use goes away.
document.addEventListener(
  'keydown',
  ({ key }) => {
    if (key === 'Escape') openDialogs.at(-1)?.onEscape();
  },
  { capture: true },
);

/** Leaves only the top dialog, or else the page, to keys, presses and screen readers. */
function focusTop() {
  const top = openDialogs.at(-1)?.element;
  for (const layer of document.body.children) {
    if (layer instanceof HTMLElement) layer.inert = top ? layer !== top : layer.matches(dialogs);
  }
  if (top?.contains(document.activeElement)) return;
  (lastFocused.get(top ?? document.body) ?? top)?.focus({ preventScroll: true });
}

/** Keeps the focus in a dialog. The result gives it back to where it was. */
export function openDialog(element: HTMLElement, onEscape: () => void): () => void {
  const dialog = { element, onEscape };
  openDialogs.push(dialog);
  focusTop();
  return () => {
    openDialogs.splice(openDialogs.indexOf(dialog), 1);
    focusTop();
  };
}
