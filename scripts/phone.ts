import { spawnSync } from 'node:child_process';

/** Builds the app for a phone or simulator with the machine's own toolchain, and opens it there. */
export async function main(platform: string, ...args: string[]) {
  // Packages that were installed before a patch came still lack it.
  spawnSync(process.execPath, ['node_modules/patch-package/index.js'], { stdio: 'inherit' });
  const expo = ['node_modules/expo/bin/cli', `run:${platform}`, ...args];
  process.exitCode = spawnSync(process.execPath, expo, { stdio: 'inherit' }).status ?? 1;
}
