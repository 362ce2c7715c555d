import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { constants } from 'node:os';

import { findChromium } from './helpers/chromium';
import { runNode } from './helpers/processes';
import { buildWebApp } from './helpers/webApp';

type Result = { passed: number; failed: number };

/** Everything that must hold before a change is shared; each check counts as one test. */
export async function main() {
  process.env.CHROMIUM_PATH = findChromium();
  // A build that fails is told by the browser tests, which try again.
  const build = buildWebApp().catch(() => undefined);
  const checks = Promise.all([
    check('format', ['node_modules/prettier/bin/prettier.cjs', '--check', '.']),
    check('lint', ['node_modules/eslint/bin/eslint.js', '.', '--max-warnings=0']),
    check('types', ['node_modules/typescript/bin/tsc', '--noEmit']),
    check('import cycles', [
      'node_modules/dpdm/lib/bin/dpdm.js',
      ...['--transform', '--exit-code', 'circular:1'],
      ...['--no-tree', '--no-warning', '--no-progress'],
      '{app,bench,e2e,sandbox,scripts}/**/*.{ts,tsx}',
    ]),
  ]);
  const unitTests = await jest('unit and component tests', 'jest.config.js');
  await build;
  // Not beside the unit tests: both keep all processors busy, and fail when a step takes too long.
  const browserTests = await jest('browser tests', 'e2e/jest.config.js');
  const results = [unitTests, browserTests, ...(await checks)];

  const total = (key: keyof Result) => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  process.exitCode = total('failed') > 0 ? 1 : 0;
}

/** Takes only the time that the tests leave. */
async function check(name: string, args: string[]): Promise<Result> {
  const { ok, output } = await runNode(args, {}, constants.priority.PRIORITY_LOW);
  report(name, ok, output);
  return { passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
}

async function jest(name: string, config: string): Promise<Result> {
  const outputFile = `.cache/${name.replaceAll(' ', '-')}.json`;
  mkdirSync('.cache', { recursive: true });
  rmSync(outputFile, { force: true });
  const { ok, output } = await runNode([
    'node_modules/jest/bin/jest.js',
    ...['--config', config, '--silent', '--json', '--outputFile', outputFile],
  ]);
  report(name, ok, output.replace(/^PASS .*\n/gm, ''));
  if (!existsSync(outputFile)) return { passed: 0, failed: 1 };
  const summary = JSON.parse(readFileSync(outputFile, 'utf8'));
  const failed = summary.numFailedTests + summary.numRuntimeErrorTestSuites;
  return { passed: summary.numPassedTests, failed: ok ? failed : Math.max(failed, 1) };
}

function report(name: string, ok: boolean, output: string) {
  console.log(ok ? `✓ ${name}` : `✗ ${name}\n${output}`);
}
