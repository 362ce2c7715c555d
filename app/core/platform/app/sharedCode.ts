/** A phone's bundle is whole: there is nothing to load later. */
export function loadSharedCodeLater() {}
