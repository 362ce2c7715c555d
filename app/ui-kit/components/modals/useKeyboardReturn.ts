/** Does nothing but on iPhones: elsewhere the system or the page gives the focus back. */
export function useKeyboardReturn() {}
