import { existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';
import { constants } from 'node:os';

import { findChromium } from './helpers/chromium';
import { runNode } from './helpers/processes';
import { buildWebApp } from './helpers/webApp';

/** What a test runner found. */
const REPORT = '.cache/tests.json';

type Result = { passed: number; failed: number };

/** Everything that must hold before a change is shared; each check counts as one test. */
export async function main() {
  process.env.CHROMIUM_PATH = findChromium();
  // A build that fails is told by the browser tests, which try again.
  const build = buildWebApp().catch(() => undefined);
  const checks = Promise.all([
    check('format', [
      'node_modules/prettier/bin/prettier.cjs',
      ...['.', '--check', ...onlyChanges('format')],
    ]),
    check('lint', [
      'node_modules/eslint/bin/eslint.js',
      ...['.', '--max-warnings=0', ...onlyChanges('lint')],
    ]),
    check('types', ['node_modules/typescript/bin/tsc', '--noEmit']),
    check('import cycles', [
      'node_modules/dpdm/lib/bin/dpdm.js',
      ...['--transform', '--exit-code', 'circular:1'],
      ...['--no-tree', '--no-warning', '--no-progress'],
      '{app,bench,e2e,sandbox,scripts}/**/*.{ts,tsx}',
    ]),
  ]);
  const unitTests = await runTests('unit and component tests', {
    args: [
      // A tenth less work: most of what a test file makes is garbage once it ends.
      ...['--max-semi-space-size=64', '--single-threaded-gc'],
      ...['node_modules/jest/bin/jest.js', '--silent', '--json', '--outputFile', REPORT],
    ],
    count: ({ numPassedTests, numFailedTests, numRuntimeErrorTestSuites }) => ({
      passed: numPassedTests,
      failed: numFailedTests + numRuntimeErrorTestSuites,
    }),
  });
  await build;
  // Not beside the unit tests: both keep all processors busy, and fail when a step takes too long.
  const browserTests = await runTests('browser tests', {
    args: ['node_modules/@playwright/test/cli.js', 'test', '--reporter=dot,json'],
    env: { PLAYWRIGHT_JSON_OUTPUT_NAME: REPORT },
    count: ({ stats, errors }) => ({
      passed: stats.expected,
      failed: stats.unexpected + errors.length,
    }),
  });
  const results = [unitTests, browserTests, ...(await checks)];

  const total = (key: keyof Result) => results.reduce((sum, result) => sum + result[key], 0);
  console.log(`\n${total('passed')} passed, ${total('failed')} failed`);
  process.exitCode = total('failed') > 0 ? 1 : 0;
}

/** The files that a check has passed. */
const passedFiles = (check: string) => `.cache/${check}.json`;

const onlyChanges = (check: string) => [
  ...['--cache', '--cache-strategy', 'content'],
  ...['--cache-location', passedFiles(check)],
];

/** Leaves most of the time to the tests. */
async function check(name: string, args: string[]): Promise<Result> {
  const { ok, output } = await runNode(args, {}, constants.priority.PRIORITY_BELOW_NORMAL);
  // What is wrong with one file can be mended in another.
  if (!ok) rmSync(passedFiles(name), { force: true });
  report(name, ok, output);
  return { passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
}

type Runner = {
  args: string[];
  env?: Record<string, string>;
  /** Reads the runner's own report. */
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each has another form
  count: (report: any) => Result;
};

async function runTests(name: string, { args, env, count }: Runner): Promise<Result> {
  mkdirSync('.cache', { recursive: true });
  rmSync(REPORT, { force: true });
  const { ok, output } = await runNode(args, env);
  report(name, ok, output.replace(/^PASS .*\n/gm, ''));
  if (!existsSync(REPORT)) return { passed: 0, failed: 1 };
  const { passed, failed } = count(JSON.parse(readFileSync(REPORT, 'utf8')));
  return { passed, failed: ok ? failed : Math.max(failed, 1) };
}

function report(name: string, ok: boolean, output: string) {
  console.log(ok ? `✓ ${name}` : `✗ ${name}\n${output}`);
}
