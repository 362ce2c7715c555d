/**
 * Takes a screen elsewhere from one of its effects. Where a screen opens together with the navigators
 * around it, they begin after it, and a step taken at once is lost. Returns what calls the step off.
 */
export function onceNavigable(step: () => void) {
  // All effects of a drawing run before any timer.
  const timer = setTimeout(step);
  return () => clearTimeout(timer);
}
