// Shows every piece of the UI kit on one page in the browser.
//   node scripts/gallery.mjs                       builds the page and serves it
//   node scripts/gallery.mjs --picture out.png button   takes a picture of what matches "button"
import { execFileSync } from 'node:child_process';
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { parseArgs } from 'node:util';

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { picture: { type: 'string' } },
});

const folder = mkdtempSync(path.join(tmpdir(), 'gallery-'));
process.on('exit', () => rmSync(folder, { recursive: true, force: true }));
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => process.exit());

execFileSync(
  'npx',
  [
    ...['expo', 'export:embed', '--platform', 'web', '--dev', 'false'],
    ...['--entry-file', 'app/ui-kit/gallery/entry.tsx'],
    ...['--bundle-output', path.join(folder, 'bundle.js'), '--assets-dest', folder],
  ],
  { cwd: path.join(import.meta.dirname, '..'), stdio: ['ignore', 'ignore', 'inherit'] },
);
// The app's own page, so that everything has its place and its look.
const page = readFileSync(path.join(import.meta.dirname, '../public/index.html'), 'utf8')
  .replace('%LANG_ISO_CODE%', 'en')
  .replace('%WEB_TITLE%', 'UI kit')
  .replace('</head>', '<link rel="icon" href="data:," /></head>')
  .replace('</body>', '<script src="/bundle.js"></script></body>');
writeFileSync(path.join(folder, 'index.html'), page);

const types = { '.html': 'text/html', '.js': 'text/javascript', '.svg': 'image/svg+xml' };

const server = createServer(async (request, response) => {
  const { pathname } = new URL(request.url, 'http://localhost');
  const file = path.join(folder, pathname === '/' ? 'index.html' : decodeURIComponent(pathname));
  try {
    const content = await readFile(file);
    response.setHeader('Content-Type', types[path.extname(file)] ?? 'application/octet-stream');
    response.end(content);
  } catch {
    response.writeHead(404).end();
  }
});

server.listen(0, '127.0.0.1', async () => {
  const address = `http://127.0.0.1:${server.address().port}/?${positionals.join(' ')}`;
  if (!values.picture) {
    console.log(address);
    return;
  }
  await takePicture(address, values.picture);
  server.close();
});

async function takePicture(address, file) {
  const { chromium } = await import('playwright-core');
  const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
  const tab = await browser.newPage({
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
  });
  tab.on('console', (message) => console.log(message.text()));
  tab.on('pageerror', (error) => console.error(error));
  await tab.goto(address, { waitUntil: 'networkidle' });
  // The page scrolls inside itself, so the window grows to hold all of it.
  const height = await tab.evaluate(() =>
    Math.max(...[...document.querySelectorAll('*')].map((element) => element.scrollHeight)),
  );
  await tab.setViewportSize({ width: 390, height });
  await tab.screenshot({ path: file });
  await browser.close();
}
