/**
 * Runs a navigation step from a screen's effect. The navigators around a new screen may mount after
 * it, and would ignore a step taken at once. Returns a function that cancels the step.
 */
export function navigateAfterMount(step: () => void) {
  // React runs all effects of a drawing before any timer.
  const timer = setTimeout(step);
  return () => clearTimeout(timer);
}
