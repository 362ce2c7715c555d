import { mkdtempSync, readdirSync, readFileSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { contentTypeOf } from '../../sandbox/webApp';
import { arrangeScripts } from './arrangeScripts';
import { Failure, runExpo } from './processes';
import { withoutUnusedCode } from './webApp';

/** Bundles a file as the app is bundled and arranged, and serves it in the app's own page. */
export async function serveBundle(entry: string, env: Record<string, string> = withoutUnusedCode) {
  const files = await bundle(entry, env);
  const server = createServer(({ url = '' }, response) => {
    const { pathname } = new URL(url, 'http://localhost');
    const path = pathname === '/' ? '/index.html' : decodeURIComponent(pathname);
    const file = files.get(path);
    response.writeHead(file ? 200 : 404, { 'Content-Type': contentTypeOf(path) });
    response.end(file);
  });
  await new Promise<void>((ready) => server.listen(0, ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://localhost:${port}`, close: () => server.close() };
}

/** The page, its scripts and the pictures and fonts in use, by their paths. */
async function bundle(entry: string, env: Record<string, string>) {
  const folder = mkdtempSync(join(tmpdir(), 'bundle-'));
  try {
    const { ok, output } = await runExpo(
      [
        ...['export:embed', '--platform', 'web', '--dev', 'false', '--entry-file', entry],
        ...['--bundle-output', join(folder, 'app.js'), '--assets-dest', folder],
      ],
      env,
    );
    if (!ok) throw new Failure(`${output}\n${entry} could not be bundled.`);
    writeFileSync(join(folder, 'index.html'), writePage());
    arrangeScripts(folder);
    const paths = readdirSync(folder, { recursive: true, encoding: 'utf8' });
    const files = paths.filter((path) => statSync(join(folder, path)).isFile());
    return new Map(files.map((path) => [`/${path}`, readFileSync(join(folder, path))]));
  } finally {
    rmSync(folder, { recursive: true });
  }
}

function writePage() {
  return readFileSync('public/index.html', 'utf8')
    .replace('%LANG_ISO_CODE%', 'en')
    .replace('%WEB_TITLE%', 'Vexa')
    .replace('</head>', '<link rel="icon" href="data:," /></head>')
    .replace('</body>', '<script src="/app.js" defer></script></body>');
}
