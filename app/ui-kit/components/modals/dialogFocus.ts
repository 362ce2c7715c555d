/** Empty on phones, which themselves keep the focus in an open dialog. */
export {};
