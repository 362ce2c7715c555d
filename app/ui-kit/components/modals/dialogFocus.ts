/** Phones keep the focus in their dialogs themselves; only a browser needs to be watched. */
export {};
