/** Does work that the browser's other tabs can learn of. Phones have no tabs. */
export function withTabLock<Result>(_name: string, work: () => Promise<Result>): Promise<Result> {
  return work();
}

/** Whether any tab is at work under this name. */
export async function isTabLockHeld(_name: string): Promise<boolean> {
  return false;
}
