// Brings the loader that is replaced below.
import 'expo';

import { preload } from 'react-dom';

import { delay } from '#/core/time/delay';

declare global {
  /** Loads the script of a screen for `import()`. */
  var __loadBundleAsync: Load | undefined;
}

/** Paths of the scripts with the code that several screens share, from the built page. */
type SharedCode = {
  first: string;
  rest: string;
  /** Scripts of screens that need only `first`. */
  firstScreens: string[];
};

type Load = (path: string) => Promise<void>;

/** In ms. With less, a slow line would often carry two requests, each at half the speed. */
const PATIENCE = 15_000;

/**
 * Asks anew for a script that doesn't come, as its connection may have died unseen. By another
 * address, since browsers let a second request for the same one wait for the first. Whichever comes
 * first counts.
 */
function repeatWhenLate(load: Load): Load {
  // On a slow line, this page took its time, too, and no later script is as large as its own.
  const patience = Math.max(PATIENCE, performance.now());
  const loads = new Map<string, Promise<void>>();

  async function loadOrRepeat(path: string) {
    const requests = [load(path)];
    for (let wait = patience; ; wait *= 4) {
      const isHere = Promise.race(requests).then(() => true);
      if (await Promise.race([isHere, delay(wait)])) return;
      requests.push(load(`${path}?${requests.length}`));
    }
  }

  return (path) => {
    const loading = loads.get(path) ?? loadOrRepeat(path);
    loads.set(path, loading);
    loading.catch(() => loads.delete(path));
    return loading;
  };
}

/** Loads shared code with the first screen that needs it, not at the start. */
export function deferSharedCode() {
  const names = document.getElementById('shared-code')?.textContent;
  // The page of `npm run dev` has none.
  if (!names) return;
  const loadBundle = globalThis.__loadBundleAsync;
  if (!loadBundle)
    throw new Error('Expo has no __loadBundleAsync: no screen would find its shared code');
  const load = repeatWhenLate(loadBundle);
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
