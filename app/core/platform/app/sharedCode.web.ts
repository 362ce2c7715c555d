// Brings the loader that is replaced below.
import 'expo';

import { preload } from 'react-dom';

declare global {
  /** Loads the script of a screen for `import()`. */
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

/** From the built page. */
type SharedCode = {
  /** Path of the script with the code that several screens share. */
  shared: string;
  /** Scripts of screens that came with the app's own. */
  included: string[];
  /** The home screen's script, which runs without the shared code. */
  home: string;
};

/** Loads shared code with the first screen that needs it, not at the start. */
export function loadSharedCodeLater() {
  const names = document.getElementById('shared-code')?.textContent;
  const load = globalThis.__loadBundleAsync;
  if (!names || !load) return;
  const { shared, included, home }: SharedCode = JSON.parse(names);

  globalThis.__loadBundleAsync = async (path) => {
    if (included.includes(path)) return;
    // The screen's script is fetched early, but breaks if it runs before the shared code.
    preload(path, { as: 'script' });
    // A script that has loaded isn't loaded again.
    if (path !== home) await load(shared);
    await load(path);
  };
}
