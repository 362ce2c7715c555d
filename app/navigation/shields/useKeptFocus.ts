/** Phones find a new place for a lost focus themselves. */
export function useKeptFocus() {}
