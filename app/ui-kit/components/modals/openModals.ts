/** What closes each open modal, from the lowest to the top one. */
const openModals = new Set<() => void>();

/** Has `closeModals` close a modal. Call the returned function once it is closed. */
export function addOpenModal(close: () => void): () => void {
  openModals.add(close);
  return () => void openModals.delete(close);
}

export const hasOpenModal = () => openModals.size > 0;

/** Closes whatever floats over the screens, for a page that opens beneath. A question gets its no. */
export function closeModals() {
  for (const close of [...openModals].reverse()) close();
}
