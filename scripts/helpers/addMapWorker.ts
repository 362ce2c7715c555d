import { copyFileSync } from 'node:fs';
import { join } from 'node:path';

/** Puts the script that maps draw with beside a page, where the app looks for it. */
export function addMapWorker(folder: string) {
  // Not every server knows that ".mjs" is a script, too.
  copyFileSync(
    'node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs',
    join(folder, 'map-worker.js'),
  );
}
