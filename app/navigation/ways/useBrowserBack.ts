/** On phones the navigation container follows the back button by itself. */
export function useBrowserBack() {}
