import {
  cpSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  statSync,
  symlinkSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';

import { Failure, runExpo } from './helpers/processes';

const bundles = 'dist/phones';

/** What git keeps for itself, and what is made from the sources. */
const notSources = ['.cache', '.expo', '.git', 'android', 'dist', 'ios', 'node_modules'];

/**
 * Builds as much of the phone apps as needs no phone's toolchain, to see what breaks only there.
 */
export async function main() {
  await writeNativeProjects();
  await buildBundles();
}

/** In a copy of the checkout, whose own native projects may hold a developer's changes. */
async function writeNativeProjects() {
  const copy = mkdtempSync(join(tmpdir(), 'native-projects-'));
  try {
    cpSync('.', copy, { recursive: true, filter: (path) => !notSources.includes(path) });
    symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
    const { ok, output } = await runExpo(['prebuild', copy, '--no-install']);
    if (!ok) throw new Failure(`${output}\nThe native projects could not be written.`);
    // Expo writes no iOS project on Windows.
    if (process.platform !== 'win32') checkScenes(join(copy, 'ios/Vexa/Info.plist'));
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}

/** From iOS 27 on, an iPhone ends an app without scenes before its first picture. */
function checkScenes(infoPlist: string) {
  if (readFileSync(infoPlist, 'utf8').includes('<key>UIApplicationSceneManifest</key>')) return;
  throw new Failure('Info.plist has no UIApplicationSceneManifest: see ios.enableSceneSupport.');
}

/** Down to bytecode, which only a sound bundle survives. */
async function buildBundles() {
  const platforms = ['--platform', 'android', '--platform', 'ios'];
  const { ok, output } = await runExpo(['export', ...platforms, '--output-dir', bundles]);
  if (!ok) throw new Failure(`${output}\nThe phone bundles could not be built.`);

  for (const file of readdirSync(bundles, { recursive: true, encoding: 'utf8' })) {
    if (!file.endsWith('.hbc')) continue;
    const megabytes = statSync(join(bundles, file)).size / 1e6;
    console.log(`${join(bundles, file)}  ${megabytes.toFixed(1)} MB`);
  }
}
