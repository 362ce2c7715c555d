/**
 * Runs one of the project's commands, such as `node scripts/run.mjs start`. It is the only script
 * that a fresh checkout can run as it is: the commands themselves need the packages.
 */
import { execSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

Object.assign(process.env, { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' });

const [command, ...args] = process.argv.slice(2);

try {
  installMissingPackages();
  patchPackages();
  const tsx = await import('tsx/cjs/api');
  const { main } = tsx.require(`./${command}.ts`, import.meta.url);
  await main(...args);
} catch (error) {
  console.error(error.name === 'Failure' ? error.message : error);
  process.exit(1);
}

function installMissingPackages() {
  const wanted = lockedPackages('package-lock.json');
  const installed = lockedPackages('node_modules/.package-lock.json');
  const isMissing = ([path, { version, optional }]) =>
    path !== '' && !optional && installed[path]?.version !== version;
  if (!Object.entries(wanted).some(isMissing)) return;

  console.log('Installing packages…');
  const install = 'npm install --no-save --no-progress --loglevel=error';
  run(install, 'The packages could not be installed.');
}

/** Those that were installed before a patch came still lack it. */
function patchPackages() {
  const patch = 'node node_modules/patch-package/index.js --error-on-fail';
  run(patch, 'The packages could not be patched: delete node_modules, and try again.');
}

function run(step, failure) {
  try {
    execSync(step, { stdio: 'pipe' });
  } catch (error) {
    console.error(`${error.stdout}${error.stderr}\n${failure}`);
    process.exit(1);
  }
}

function lockedPackages(file) {
  try {
    return JSON.parse(readFileSync(file, 'utf8')).packages;
  } catch {
    return {};
  }
}
