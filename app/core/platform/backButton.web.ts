/** A browser's back button belongs to the navigator, which follows the page's history. */
export function onBackPress(_listener: () => boolean): () => void {
  return () => {};
}

export function onEveryBackPress(_listener: () => void): () => void {
  return () => {};
}
