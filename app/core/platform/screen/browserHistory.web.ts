/**
 * The number of the entry in front, or of the one that the browser is returning to. It tells a step
 * back from one forward, and a reload keeps it.
 */
let current: number = window.history.state ?? 0;

/**
 * The page's title when the customer last pressed something; undefined if they haven't since the
 * browser moved through the history.
 */
let pressedTitle: string | undefined = document.title;
for (const press of ['pointerup', 'click', 'keydown'])
  window.addEventListener(press, () => void (pressedTitle = document.title), { capture: true });
// Another site may take the place of the entry ahead, so what opens on the first one adds its own.
window.addEventListener('pagehide', () => {
  if (current === 0) pressedTitle = document.title;
});

/**
 * Sees to it that the browser's back button has an entry to remove, as it would leave the app
 * otherwise. What opens after a step back without a press makes do with those that are there: if a
 * page adds one then, Chrome's next step back passes over all that the page has.
 */
export function addHistoryEntry() {
  const isReturning = current !== (window.history.state ?? 0);
  // The entry that the browser returns to will do. Safari would go there even after another is added.
  if (isReturning) return;
  if (pressedTitle !== undefined) {
    current += 1;
    // The browser's list shows each entry with the last title that it had, which is the next screen's.
    const { title } = document;
    document.title = pressedTitle;
    window.history.pushState(current, '');
    document.title = pressedTitle = title;
  } else if (current === 0) {
    returnToEntry();
  }
}

/** Takes a step back again, for what stays open. */
export function returnToEntry() {
  current += 1;
  window.history.forward();
}

/**
 * Calls back for each step back, or once for several that the browser takes at a time; returns a
 * function that stops this.
 */
export function onHistoryBack(listener: (steps: number) => void): () => void {
  function follow({ state }: PopStateEvent) {
    const previous = current;
    current = state ?? 0;
    pressedTitle = undefined;
    if (current < previous) listener(previous - current);
  }
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
