import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { minify_sync as minify } from 'terser';

import { splitSharedCode } from './splitSharedCode';

/**
 * With this line, V8 compiles a script whole while it arrives. Otherwise it interrupts the start
 * for each function called, which are two thirds of the code.
 */
const COMPILE_AHEAD = '//# allFunctionsCalledOnLoad\n';

/**
 * What a newcomer sees after the splash, and what others do. The bundler names each script after
 * the file that it begins with.
 */
const firstScreens = ['MainStack', 'AlertHost', 'OnboardingHome'];
const homeScreen = 'HomeScreenV2';

/**
 * Lets a built page start sooner: one script brings all that the first screens need, as several
 * take longer to arrive on a slow network, and the code that only later screens share waits.
 */
export function arrangeScripts(folder: string) {
  const pageFile = join(folder, 'index.html');
  const page = readFileSync(pageFile, 'utf8');
  let firstCode = '';
  const arranged = page.replace(/<script src="([^"]+)" defer><\/script>/g, (_, path: string) => {
    const script = takeFile(folder, path);
    // Comes before the app's own script.
    if (path.includes('/__common-')) {
      const included = firstScreens.map((screen) => findScript(folder, dirname(path), screen));
      const screens = included.map((screen) => takeFile(folder, screen));
      const home = findScript(folder, dirname(path), homeScreen);
      const homeScript = readFileSync(join(folder, home), 'utf8');
      const [first, rest] = splitSharedCode(script, [...screens, homeScript]);
      firstCode = [first, ...screens, ''].join('\n');
      const shared = writeScript(folder, path, rest);
      const names = JSON.stringify({ shared, included, home });
      return `<script type="application/json" id="shared-code">${names}</script>`;
    }
    const whole = writeScript(folder, path, COMPILE_AHEAD + rename(firstCode + script));
    return `<script src="${whole}" defer></script>`;
  });
  writeFileSync(pageFile, arranged);
}

/** Gives the variables of all modules the same names, which compresses 4 % smaller. */
const rename = (script: string) =>
  minify(script, { compress: false, output: { ascii_only: true, wrap_func_args: true } }).code!;

function takeFile(folder: string, path: string) {
  const text = readFileSync(join(folder, path), 'utf8');
  rmSync(join(folder, path));
  return text;
}

function findScript(folder: string, scripts: string, screen: string) {
  const files = readdirSync(join(folder, scripts));
  const file = files.find((name) => /^(\w+)-[0-9a-f]{32}\.js$/.exec(name)?.[1] === screen);
  if (!file) throw new Error(`The build has no script for ${screen}, which can follow the splash`);
  return `${scripts}/${file}`;
}

/** Its path carries a digest of its content, as browsers keep it for good. */
function writeScript(folder: string, path: string, content: string) {
  const digest = createHash('md5').update(content).digest('hex');
  const newPath = path.replace(/(-[0-9a-f]{32})?\.js$/, `-${digest}.js`);
  writeFileSync(join(folder, newPath), content);
  return newPath;
}
