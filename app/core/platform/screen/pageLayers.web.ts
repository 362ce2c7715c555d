/** The ways to close what lies over the page, from the lowest to the top. */
const layers = new Set<{ close: () => void }>();

/**
 * Has the browser's back button close a dialog, in place of leaving what lies beneath. Call the result when
 * the dialog is closed, in whatever way.
 */
export function addPageLayer(close: () => void): () => void {
  const layer = { close };
  layers.add(layer);
  // The step that the button undoes.
  window.history.pushState(null, '');
  return () => void layers.delete(layer);
}

/** Has the top dialog close, which one that mustn't be closed ignores; false without any dialog. */
export function closeTopLayer(): boolean {
  const top = [...layers].at(-1);
  top?.close();
  return Boolean(top);
}
