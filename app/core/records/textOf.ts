/** A text as it is; nothing in place of any other value. */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
