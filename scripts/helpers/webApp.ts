import { createHash } from 'node:crypto';
import {
  existsSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';

import { buildSettings } from '../../app.config';
import { addMapWorker } from './addMapWorker';
import { arrangeScripts } from './arrangeScripts';
import { compressFiles } from './compressFiles';
import { paintSplash } from './paintSplash';
import { Failure, runExpo, withoutEnvFiles } from './processes';

const builtApp = 'dist/web';
const stamp = join(builtApp, 'sources.txt');
const sources = [
  'index.ts',
  'app',
  'assets',
  'public',
  'app.config.ts',
  'babel.config.js',
  'metro.config.js',
  'tsconfig.json',
  'package-lock.json',
  'patches',
  'scripts/helpers',
];

/** Builds the browser app into dist/web, unless the one there came from the same sources. */
export async function buildWebApp() {
  addMapWorker('public');
  const current = fingerprint();
  if (existsSync(stamp) && readFileSync(stamp, 'utf8') === current) return;
  console.log('Building the app…');

  // Built aside, so that a failed or second build never leaves half an app to be served.
  const fresh = `${builtApp}-${process.pid}`;
  const args = ['export', '--platform', 'web', '--output-dir', fresh];
  const { ok, output } = await runExpo(args, withoutEnvFiles);
  if (!ok) {
    rmSync(fresh, { recursive: true, force: true });
    throw new Failure(`${output}\nThe browser app could not be built.`);
  }
  arrangeScripts(fresh);
  paintSplash(fresh);
  await compressFiles(fresh);
  writeFileSync(join(fresh, 'sources.txt'), current);
  rmSync(builtApp, { recursive: true, force: true });
  renameSync(fresh, builtApp);
}

/** One value for all that goes into the bundle: the files and the build settings. */
function fingerprint() {
  const hash = createHash('sha256');
  for (const file of sources.flatMap(filesIn)) hash.update(file).update(readFileSync(file));
  for (const name of Object.keys(buildSettings)) hash.update(`${name}=${process.env[name]}\n`);
  return hash.digest('hex');
}

function filesIn(path: string): string[] {
  if (!existsSync(path)) return [];
  if (statSync(path).isFile()) return [path];
  return readdirSync(path, { recursive: true, encoding: 'utf8' })
    .map((name) => join(path, name))
    .filter((file) => statSync(file).isFile() && !/\.test\.tsx?$/.test(file))
    .sort();
}
