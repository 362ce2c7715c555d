import { spawnSync } from 'node:child_process';

/** Builds the app for a phone or simulator with the machine's own toolchain, and opens it there. */
export async function main(platform: string, ...args: string[]) {
  // Packages that were installed before a patch came still lack it.
  run('node_modules/patch-package/index.js');
  // Brings a project that is there already up to the build settings; without `--no-clean` it would
  // be deleted, with what a developer has added.
  const update = ['prebuild', '--no-clean', '--no-install', '--platform', platform];
  process.exitCode = runExpo(...update) || runExpo(`run:${platform}`, ...args);
}

const runExpo = (...args: string[]) => run('node_modules/expo/bin/cli', ...args);

function run(...args: string[]) {
  return spawnSync(process.execPath, args, { stdio: 'inherit' }).status ?? 1;
}
