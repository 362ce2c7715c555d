/** Does nothing on phones, which themselves find a new place for a lost focus. */
export function useRestoreFocus() {}
