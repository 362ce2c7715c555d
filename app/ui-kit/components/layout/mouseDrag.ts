/** Always false on phones, which take a press back themselves once it moves something. */
export const isMouseDrag = () => false;
