import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { runInNewContext } from 'node:vm';

import { arrangeScripts } from './arrangeScripts';

/** What the scripts of a page define and start, in order. */
function run(scripts: string[]) {
  const steps: string[] = [];
  const context = {
    __d: (_: unknown, id: number) => steps.push(`define ${id}`),
    __r: (id: number) => steps.push(`start ${id}`),
  };
  for (const script of scripts) runInNewContext(script, context);
  return steps;
}

test('a long script does in parts what it did whole', () => {
  const folder = mkdtempSync(join(tmpdir(), 'arranged-'));
  const modules = [0, 1, 2, 3, 4, 5, 6].map(
    (id) => `__d((function(){\n/* ${'long '.repeat(20_000)}\n*/}),${id},[]);\n`,
  );
  const script = `var __DEV__=false;\n${modules.join('')}__r(3);\n__r(0);`;
  writeFileSync(join(folder, 'app.js'), script);
  writeFileSync(join(folder, 'index.html'), '<script src="/app.js" defer></script>');

  arrangeScripts(folder);

  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const paths = [...page.matchAll(/src="([^"]+)"/g)].map(([, path]) => path);
  const parts = paths.map((path) => readFileSync(join(folder, path), 'utf8'));
  expect(parts.length).toBeGreaterThan(1);
  expect(run(parts)).toEqual(run([script]));
  rmSync(folder, { recursive: true });
});
