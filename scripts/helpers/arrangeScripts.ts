import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { cutModules, splitSharedCode } from './splitSharedCode';

/** Makes five parts. More compress less well, and a browser fetches no more than six files at once. */
const PART_LENGTH = 400_000;

/**
 * With this line, V8 compiles a script whole while it arrives. Otherwise it interrupts the start
 * for each function called, which are two thirds of the code.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/** What can follow the splash. The bundler names each script after the file that it begins with. */
const firstScreens = ['MainStack', 'AlertHost', 'OnboardingHome', 'HomeScreenV2'];

/**
 * Lets a built page start sooner: its scripts are cut into parts, which a browser compiles side by
 * side, and code that only later screens share waits for the first of them.
 */
export function arrangeScripts(folder: string) {
  const pageFile = join(folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  const arranged = page.replace(/<script src="([^"]+)" defer><\/script>/g, (_, path: string) => {
    if (path.includes('/__common-')) return nameSharedCode(folder, path);
    const parts = cutFile(folder, path);
    return parts.map((part) => `<script src="${part}" defer></script>`).join('');
  });
  writeFileSync(pageFile, arranged);
}

/** Tells the app's `deferSharedCode` which code the first screens need, and which others do. */
function nameSharedCode(folder: string, path: string) {
  const scripts = dirname(path);
  const files = readdirSync(join(folder, scripts));
  const screens = firstScreens.map((screen) => {
    const file = files.find((name) => /^(\w+)-[0-9a-f]{32}\.js$/.exec(name)?.[1] === screen);
    if (!file)
      throw new Error(`The build has no script for ${screen}, which can follow the splash`);
    return `${scripts}/${file}`;
  });
  const [first, rest] = splitSharedCode(
    readFileSync(join(folder, path), 'utf8'),
    screens.map((screen) => readFileSync(join(folder, screen), 'utf8')),
  ).map((part) => writePart(folder, path, part));
  rmSync(join(folder, path));
  const names = JSON.stringify({ first, rest, firstScreens: screens });
  // Preloaded, so that they are on their way when the app asks for them.
  const ahead = [first, ...screens].map(
    (script) => `<link rel="preload" as="script" href="${script}" fetchpriority="low" />`,
  );
  return `<script type="application/json" id="shared-code">${names}</script>${ahead.join('')}`;
}

/** Gives the paths of the parts. */
function cutFile(folder: string, path: string) {
  const script = readFileSync(join(folder, path), 'utf8');
  rmSync(join(folder, path));
  return cutScript(script).map((part) => writePart(folder, path, COMPILE_AHEAD + part));
}

/** Its path carries a digest of its content, as browsers keep it for good. */
function writePart(folder: string, path: string, content: string) {
  const digest = createHash('md5').update(content).digest('hex');
  const partPath = path.replace(/(-[0-9a-f]{32})?\.js$/, `-${digest}.js`);
  writeFileSync(join(folder, partPath), content);
  return partPath;
}

/** Cuts between modules, so a part is longer where a single module is. */
function cutScript(script: string) {
  const parts = [''];
  for (const module of cutModules(script)) {
    if (parts[parts.length - 1].length >= PART_LENGTH) parts.push('');
    parts[parts.length - 1] += module;
  }
  return parts;
}
