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

/**
 * Loads shared code together with the first screen that needs it, so that the start doesn't wait
 * for it.
 */
export function loadSharedCodeLater() {
  const names = document.getElementById('shared-code')?.textContent;
  const load = globalThis.__loadBundleAsync;
  if (!names || !load) return;
  const { first, rest, firstScreens }: SharedCode = JSON.parse(names);

  globalThis.__loadBundleAsync = async (path) => {
    // The screen's script is fetched early but must run last: without the shared code it would stay
    // broken.
    preload(path, { as: 'script' });
    // A script that has loaded isn't loaded again.
    await load(first);
    if (!firstScreens.includes(path)) await load(rest);
    await load(path);
  };
}
