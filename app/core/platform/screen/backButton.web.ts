/** A browser's back button leads from screen to screen and does nothing else. */
export function onBackPress(_listener: () => boolean): () => void {
  return () => {};
}

export function onEveryBackPress(_listener: () => void): () => void {
  return () => {};
}
