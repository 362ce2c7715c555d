/// <reference lib="dom.iterable" />
import { restoreFocus } from '#/core/platform/screen/pageFocus.web';
import { addPageLayer } from '#/core/platform/screen/pageLayers.web';

const openDialogs: { element: HTMLElement; onEscape: () => void }[] = [];

// On the document, as no element has the focus after the focused button is removed.
document.addEventListener(
  'keydown',
  ({ key }) => {
    if (key === 'Escape') openDialogs.at(-1)?.onEscape();
  },
  { capture: true },
);

/** Makes only the top dialog usable, or the page if no dialog is open. */
function showTop(interrupted?: Element | null) {
  const top = openDialogs.at(-1)?.element;
  for (const layer of document.body.children) {
    if (layer instanceof HTMLElement)
      layer.inert = top ? layer !== top : layer.matches('[role="dialog"]');
  }
  restoreFocus(interrupted);
}

/** Keeps the focus in a dialog. Returns a function that ends this and gives the focus back. */
export function openDialog(element: HTMLElement, onEscape: () => void): () => void {
  const dialog = { element, onEscape };
  const { activeElement } = document;
  openDialogs.push(dialog);
  showTop();
  const removeLayer = addPageLayer(onEscape);
  return () => {
    removeLayer();
    openDialogs.splice(openDialogs.indexOf(dialog), 1);
    showTop(activeElement);
  };
}
