import { createHash } from 'node:crypto';
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Shorter parts start the app no sooner, and are more files to ask for. */
const PART_LENGTH = 120_000;

/**
 * V8 compiles such a script whole while it arrives. Otherwise it interrupts the start for each function
 * called, which are two thirds of the code.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/**
 * Lets a built page start sooner: its scripts are cut into parts, which a browser compiles side by side,
 * and code that only later screens share waits for the first of them.
 */
export function arrangeScripts(folder: string) {
  const pageFile = join(folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const arranged = page.replace(/<script src="([^"]+)" defer><\/script>/g, (_, path: string) => {
    // `loadSharedCodeLater` of the app looks for it.
    if (path.includes('/__common-')) return `<meta name="shared-code" content="${path}" />`;
    const parts = cutFile(folder, path);
    return parts.map((part) => `<script src="${part}" defer></script>`).join('');
  });
  writeFileSync(pageFile, arranged);
}

/** Gives the paths of the parts. Each carries a digest of its content, as browsers keep it for good. */
function cutFile(folder: string, path: string) {
  const script = readFileSync(join(folder, path), 'utf8');
  rmSync(join(folder, path));
  return cutScript(script).map((part) => {
    const content = COMPILE_AHEAD + part;
    const digest = createHash('md5').update(content).digest('hex');
    const partPath = path.replace(/(-[0-9a-f]{32})?\.js$/, `-${digest}.js`);
    writeFileSync(join(folder, partPath), content);
    return partPath;
  });
}

/** Cuts between modules, so a part is longer where a single module is. */
function cutScript(script: string) {
  const parts = [''];
  for (const module of script.split(/^(?=__d\()/m)) {
    if (parts[parts.length - 1].length >= PART_LENGTH) parts.push('');
    parts[parts.length - 1] += module;
  }
  return parts;
}
