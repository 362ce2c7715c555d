import { mkdirSync, mkdtempSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';

import { arrangeScripts } from './arrangeScripts';

const SCRIPTS = '/static/js';
const digest = '0'.repeat(32);
const nameOf = (start: string) => `${SCRIPTS}/${start}-${digest}.js`;

const define = (id: number, needs: number[] = []) => `__d((function(){\n}),${id},[${needs}]);\n`;

/** The numbers of the modules that a script defines and starts, in order. */
function run(script: string) {
  const steps: string[] = [];
  const context = {
    __d: (_: unknown, id: number) => steps.push(`define ${id}`),
    __r: (id: number) => steps.push(`start ${id}`),
  };
  runInNewContext(script, context);
  return steps;
}

test('the first screens come with the app, and later ones find what they share', () => {
  const folder = mkdtempSync(join(tmpdir(), 'arranged-'));
  const files = {
    [nameOf('__common')]: define(1) + define(2) + define(3),
    [nameOf('index')]: `${define(0)}__r(0);`,
    [nameOf('MainStack')]: define(10, [1]),
    [nameOf('AlertHost')]: define(11),
    [nameOf('OnboardingHome')]: define(12),
    [nameOf('HomeScreenV2')]: define(13, [3]),
    [nameOf('LaterScreen')]: define(14, [2]),
  };
  mkdirSync(join(folder, SCRIPTS), { recursive: true });
  for (const [path, script] of Object.entries(files)) writeFileSync(join(folder, path), script);
  const tags = ['__common', 'index'].map((name) => `<script src="${nameOf(name)}" defer></script>`);
  writeFileSync(join(folder, 'index.html'), tags.join(''));

  arrangeScripts(folder);

  const read = (path: string) => readFileSync(join(folder, path), 'utf8');
  const page = read('index.html');
  const [, app] = /<script src="([^"]+)" defer>/.exec(page)!;
  expect(run(read(app))).toEqual([...[1, 3, 10, 11, 12, 0].map((id) => `define ${id}`), 'start 0']);
  const { shared, included } = JSON.parse(
    /<script type="application\/json"[^>]*>(.*?)</.exec(page)![1],
  );
  expect(run(read(shared))).toEqual(['define 2']);
  expect(included).toHaveLength(3);
  expect(readdirSync(join(folder, SCRIPTS))).toHaveLength(4);
  rmSync(folder, { recursive: true });
});
