// Brings the loader that is replaced below.
import 'expo';

import { preload } from 'react-dom';

declare global {
  /** Loads the script of a screen for `import()`. */
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

/** Paths of the scripts with the code that several screens share, from the built page. */
type SharedCode = {
  first: string;
  rest: string;
  /** Scripts of screens that need only `first`. */
  firstScreens: string[];
};

/** Loads shared code with the first screen that needs it, not at the start. */
export function deferSharedCode() {
  const names = document.getElementById('shared-code')?.textContent;
  // The page of `npm run dev` has none.
  if (!names) return;
  const load = globalThis.__loadBundleAsync;
  if (!load) throw new Error('Expo has no __loadBundleAsync: no screen would find its shared code');
  const { first, rest, firstScreens }: SharedCode = JSON.parse(names);

  globalThis.__loadBundleAsync = async (path) => {
    // The screen's script is fetched early, but breaks if it runs before the shared code.
    preload(path, { as: 'script' });
    // A script that has loaded isn't loaded again.
    await load(first);
    if (!firstScreens.includes(path)) await load(rest);
    await load(path);
  };
}
