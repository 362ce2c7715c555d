/**
 * The number of the entry in front, or of the one that the browser is returning to. It tells a step
 * back from one forward, and a reload keeps it.
 */
let current: number = window.history.state ?? 0;

/** Whether the customer has pressed anything since the browser last moved through the history. */
let hasPressed = true;
for (const press of ['pointerup', 'click', 'keydown'])
  window.addEventListener(press, () => void (hasPressed = true), { capture: true });

/**
 * Sees to it that the browser's back button has an entry to remove, as it would leave the app
 * otherwise. What opens after a step back without a press makes do with those that are there: if a
 * page adds one then, Chrome's next step back passes over all that the page has.
 */
export function addHistoryEntry() {
  const isReturning = current !== (window.history.state ?? 0);
  // The entry that the browser returns to will do. Safari would go there even after another is added.
  if (isReturning) return;
  if (hasPressed) {
    current += 1;
    window.history.pushState(current, '');
  } else if (current === 0) {
    returnToEntry();
  }
}

/** Takes a step back again, for what stays open. */
export function returnToEntry() {
  current += 1;
  window.history.forward();
}

/** Calls back for each step back; returns a function that stops this. */
export function onHistoryBack(listener: () => void): () => void {
  function follow({ state }: PopStateEvent) {
    const previous = current;
    current = state ?? 0;
    hasPressed = false;
    if (current < previous) listener();
  }
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
