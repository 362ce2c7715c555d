/** Does nothing on phones, where the navigation container follows links by itself. */
export function useBrowserLinks() {}
