/** Always false on phones, which take a press back themselves once it moves something. */
export const isMouseDrag = () => false;

/** Always false on phones, where a press belongs to what it began on. */
export const hasSlippedIn = (_button: unknown) => false;
