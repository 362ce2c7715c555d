/** Does work that the browser's other tabs can learn of. Phones have no tabs. */
export function workInTab<Result>(_name: string, work: () => Promise<Result>): Promise<Result> {
  return work();
}

/** Whether any tab is at work under this name. */
export async function isTabAtWork(_name: string): Promise<boolean> {
  return false;
}
