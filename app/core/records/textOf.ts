/** The value if it is a text, otherwise undefined. */
export const textOf = (value: unknown) => (typeof value === 'string' ? value : undefined);
