// Pages without HTTPS have no locks, whatever the types say.
const locks = navigator.locks as LockManager | undefined;

export async function withTabLock<Result>(name: string, work: () => Promise<Result>) {
  // Shared, so that no tab ever waits for another. The browser ends it with its tab.
  return locks ? locks.request(name, { mode: 'shared' }, work) : work();
}

export async function isTabLockHeld(name: string): Promise<boolean> {
  const state = await locks?.query();
  return state?.held?.some((lock) => lock.name === name) ?? false;
}
