// Pages without HTTPS have no locks, whatever the types say.
const locks = navigator.locks as LockManager | undefined;

export async function withTabLock<Result>(name: string, work: () => Promise<Result>) {
  const working = work();
  // Shared, so that no tab ever waits for another. The browser ends it with its tab, and refuses it
  // to those who refuse all cookies.
  locks?.request(name, { mode: 'shared' }, () => working).catch(() => {});
  return working;
}

export async function isTabLockHeld(name: string): Promise<boolean> {
  const state = await locks?.query().catch(() => undefined);
  return state?.held?.some((lock) => lock.name === name) ?? false;
}
