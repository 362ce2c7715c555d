/** Does nothing on phones, whose bundle holds all code. */
export function deferSharedCode() {}
