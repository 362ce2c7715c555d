import { writeFileSync } from 'node:fs';

import { format, resolveConfig } from 'prettier';

/** Writes a generated file of code, laid out like all others. */
export async function writeSource(target: string, source: string) {
  const layout = await resolveConfig(target);
  writeFileSync(target, await format(source, { ...layout, filepath: target }));
}
