import { preload } from 'react-dom';

declare global {
  /** What an `import()` loads a screen's script with. */
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

/** Paths of the scripts that hold what screens share, as the built page names them. */
type SharedCode = {
  first: string;
  rest: string;
  /** Which need `first` only. */
  firstScreens: string[];
};

/** Code that screens share comes with those that need it, so that no start waits for it. */
export function loadSharedCodeLater() {
  const names = document.getElementById('shared-code')?.textContent;
  const load = globalThis.__loadBundleAsync;
  if (!names || !load) return;
  const { first, rest, firstScreens }: SharedCode = JSON.parse(names);

  globalThis.__loadBundleAsync = async (path) => {
    // Both are fetched at once, but a screen's script that runs without the shared one stays broken.
    preload(path, { as: 'script' });
    // Loaded once; only what failed is asked for again.
    await load(first);
    if (!firstScreens.includes(path)) await load(rest);
    await load(path);
  };
}
