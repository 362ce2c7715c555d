/** Phones need no help: there the navigation container follows links by itself. */
export function useBrowserLinks() {}
