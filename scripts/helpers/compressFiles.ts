import { readdirSync } from 'node:fs';
import { readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress } from 'node:zlib';

const compress = promisify(brotliCompress);

/** Scripts and drawings whose name carries a digest of their content. */
const lasting = /[-.][0-9a-f]{32}\.(js|svg)$/;

/** Writes a small copy beside each file that never changes, so that no request waits for it. */
export async function compressFiles(folder: string) {
  const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
  const files = names.filter((name) => lasting.test(name)).map((name) => join(folder, name));
  await Promise.all(
    files.map(async (file) => writeFile(`${file}.br`, await compress(await readFile(file)))),
  );
}
