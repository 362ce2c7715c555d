import { addHistoryEntry } from '#/core/platform/screen/browserHistory.web';

/** The open dialogs, from the lowest to the top one. */
const layers = new Set<{ close: () => void }>();

/**
 * Makes the browser's back button close a dialog instead of leaving the screen beneath. Call the
 * returned function whenever the dialog is closed.
 */
export function addPageLayer(close: () => void): () => void {
  const layer = { close };
  layers.add(layer);
  // The back button removes this entry instead of that of the screen.
  addHistoryEntry();
  return () => void layers.delete(layer);
}

/** Whether a dialog is open. */
export const hasPageLayer = () => layers.size > 0;

/** Asks the top dialog to close, which some dialogs ignore; false if no dialog is open. */
export function closeTopLayer(): boolean {
  const top = [...layers].at(-1);
  top?.close();
  return Boolean(top);
}
