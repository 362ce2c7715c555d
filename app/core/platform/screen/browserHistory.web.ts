/** The number of the entry in front, which tells a step back from one forward. A reload keeps it. */
let current: number = window.history.state ?? 0;

/** Adds an entry for the browser's back button to remove, which would leave the app otherwise. */
export function addHistoryEntry() {
  current += 1;
  window.history.pushState(current, '');
}

/** Calls back for each step back; returns a function that stops this. */
export function onHistoryBack(listener: () => void): () => void {
  function follow({ state }: PopStateEvent) {
    const previous = current;
    current = state ?? 0;
    if (current < previous) listener();
  }
  window.addEventListener('popstate', follow);
  return () => window.removeEventListener('popstate', follow);
}
