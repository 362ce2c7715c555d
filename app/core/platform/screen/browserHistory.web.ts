/** The number of the entry in front, which tells a step back from one forward. A reload keeps it. */
let shown: number = window.history.state ?? 0;

/** What it will be after the steps that the browser has still to take. */
let current = shown;

/** The number of the app's last entry, which a step back leaves ahead. Another site replaces it. */
let last = current;
window.addEventListener('pagehide', () => void (last = current));

/** Adds an entry for the browser's back button to remove, which would leave the app otherwise. */
export function addHistoryEntry() {
  current += 1;
  if (current <= last) {
    // If a page adds one after a step back, Chrome's next step passes over all that the page has.
    window.history.forward();
    return;
  }
  shown = last = current;
  window.history.pushState(current, '');
}

/** Calls back for each step back; returns a function that stops this. */
export function onHistoryBack(listener: () => void): () => void {
  function follow({ state }: PopStateEvent) {
    const previous = shown;
    shown = state ?? 0;
    const isBack = shown < previous;
    current = isBack ? shown : Math.max(shown, current);
    if (isBack) listener();
  }
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
