import { spawnSync } from 'node:child_process';

/** Builds the app for a phone or simulator with the machine's own toolchain, and opens it there. */
export async function main(platform: string, ...args: string[]) {
  // Brings a project that is there already up to the build settings; without `--no-clean` it would
  // be deleted, with what a developer has added.
  const update = ['prebuild', '--no-clean', '--no-install', '--platform', platform];
  process.exitCode = runExpo(...update) || runExpo(`run:${platform}`, ...args);
}

function runExpo(...args: string[]) {
  const command = ['node_modules/expo/bin/cli', ...args];
  return spawnSync(process.execPath, command, { stdio: 'inherit' }).status ?? 1;
}
