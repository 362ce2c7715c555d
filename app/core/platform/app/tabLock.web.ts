// Pages without HTTPS have no locks, whatever the types say.
const locks = navigator.locks as LockManager | undefined;

export async function withTabLock<Result>(name: string, work: () => Promise<Result>) {
  let working: Promise<Result> | undefined;
  const workOnce = () => (working ??= work());
  // Shared, so that no tab ever waits for another. The browser ends it with its tab. Who refuses all
  // cookies gets none, and the work is done without.
  await locks?.request(name, { mode: 'shared' }, workOnce).catch(() => {});
  return workOnce();
}

export async function isTabLockHeld(name: string): Promise<boolean> {
  const state = await locks?.query().catch(() => undefined);
  return state?.held?.some((lock) => lock.name === name) ?? false;
}
