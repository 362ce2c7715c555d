/** Hides the splash of the built page; the app's own splash already covers it. */
export function hideNativeSplash() {
  document.getElementById('splash')?.remove();
}
