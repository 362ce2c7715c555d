/** Does nothing on phones, where the navigation container follows the back button by itself. */
export function useBrowserBack() {}
