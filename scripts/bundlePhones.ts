import { readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

import { Failure, runExpo } from './helpers/processes';

const folder = 'dist/phones';

/** Builds the Android and iOS bundles down to bytecode, which only a sound one survives. */
export async function main() {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const { ok, output } = await runExpo(['export', ...platforms, '--output-dir', folder]);
  if (!ok) throw new Failure(`${output}\nThe phone bundles could not be built.`);

  for (const file of readdirSync(folder, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.hbc')) continue;
    const megabytes = statSync(join(folder, file)).size / 1e6;
    console.log(`${join(folder, file)}  ${megabytes.toFixed(1)} MB`);
  }
}
