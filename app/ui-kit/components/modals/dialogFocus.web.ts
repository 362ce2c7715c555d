/// <reference lib="dom.iterable" />
import { keepFocus } from '#/core/platform/screen/pageFocus.web';
import { addPageLayer } from '#/core/platform/screen/pageLayers.web';

const openDialogs: { element: HTMLElement; onEscape: () => void }[] = [];

// On the document, since nothing has the focus when the button in use goes away.
document.addEventListener(
  'keydown',
  ({ key }) => {
    if (key === 'Escape') openDialogs.at(-1)?.onEscape();
  },
  { capture: true },
);

/** Leaves only the top dialog, or else the page, to keys, presses and screen readers. */
function showTop() {
  const top = openDialogs.at(-1)?.element;
  for (const layer of document.body.children) {
    if (layer instanceof HTMLElement)
      layer.inert = top ? layer !== top : layer.matches('[role="dialog"]');
  }
  keepFocus();
}

/** Keeps the focus in a dialog. The result gives it back to where it was. */
export function openDialog(element: HTMLElement, onEscape: () => void): () => void {
  const dialog = { element, onEscape };
  openDialogs.push(dialog);
  showTop();
  const removeLayer = addPageLayer(onEscape);
  return () => {
    removeLayer();
    openDialogs.splice(openDialogs.indexOf(dialog), 1);
    showTop();
  };
}
