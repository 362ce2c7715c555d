import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { openSandbox } from '../../sandbox/sandbox';
import { refuse } from '../../sandbox/service';
import { contentTypeOf } from '../../sandbox/webApp';
import { addMapWorker } from './addMapWorker';
import { arrangeScripts } from './arrangeScripts';
import { Failure, runExpo, withoutEnvFiles } from './processes';

/** Bundles a file as the app is bundled and arranged, and serves it in the app's own page. */
export async function serveBundle(entry: string) {
  const files = await bundle(entry);
  // With the services behind it, so that it shows their pictures.
  async function servePage(path: string) {
    const name = path === '/' ? '/index.html' : decodeURIComponent(path);
    const body = files.get(name);
    if (!body) return refuse(404, '404.notFound');
    return { headers: { 'Content-Type': contentTypeOf(name) }, body };
  }
  const { origin, close } = await openSandbox(0, { servePage });
  return { address: origin, close };
}

/** The page, its scripts and the pictures and fonts in use, by their paths. */
async function bundle(entry: string) {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  try {
    const args = [
      ...['export:embed', '--platform', 'web', '--dev', 'false', '--entry-file', entry],
      ...['--bundle-output', join(folder, 'app.js'), '--assets-dest', folder],
    ];
    const { ok, output } = await runExpo(args, withoutEnvFiles);
    if (!ok) throw new Failure(`${output}\n${entry} could not be bundled.`);
    writeFileSync(join(folder, 'index.html'), writePage());
    arrangeScripts(folder);
    addMapWorker(folder);
    const names = readdirSync(folder, { recursive: true, encoding: 'utf8' });
    const paths = names.map((name) => name.replaceAll('\\', '/'));
    const files = paths.filter((path) => statSync(join(folder, path)).isFile());
    return new Map(files.map((path) => [`/${path}`, readFileSync(join(folder, path))]));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

function writePage() {
  return readFileSync('public/index.html', 'utf8')
    .replace('%LANG_ISO_CODE%', 'en')
    .replace('</head>', '<link rel="icon" href="data:," /></head>')
    .replace('</body>', '<script src="/app.js" defer></script></body>');
}
