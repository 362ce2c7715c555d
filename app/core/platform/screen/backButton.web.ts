/** Does nothing: `useBrowserBack` handles a browser's back button. */
export function onBackPress(_listener: () => boolean): () => void {
  return () => {};
}

export function onEveryBackPress(_listener: () => void): () => void {
  return () => {};
}
