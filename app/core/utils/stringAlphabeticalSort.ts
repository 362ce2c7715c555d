const english = new Intl.Collator('en', { numeric: true, sensitivity: 'base' });

/** Sorts texts as English readers expect: "Item 2" before "Item 10", "Apple" beside "apple". */
export const stringAlphabeticalSort: (a: string, b: string) => number = english.compare;
