import { preload } from 'react-dom';

declare global {
  /** What an `import()` loads a screen's script with. */
  var __loadBundleAsync: ((path: string) => Promise<void>) | undefined;
}

/**
 * Code that only later screens share comes with the first of them, so that no start waits for it.
 * The built page names its script.
 */
export function loadSharedCodeLater() {
  const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;
  const load = globalThis.__loadBundleAsync;
  if (!shared || !load) return;

  globalThis.__loadBundleAsync = async (path) => {
    // Both are fetched at once, but a screen's script that runs without the shared one stays broken.
    preload(path, { as: 'script' });
    // Loaded once; only what failed is asked for again.
    await load(shared);
    await load(path);
  };
}
