/** Takes away the splash that the built page shows while the app loads; the app's own lies over it by then. */
export function hideNativeSplash() {
  document.getElementById('splash')?.remove();
}
