import { mkdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { parse } from 'node:path';

import { Failure, runExpo } from '../../scripts/helpers/processes';
import { withoutUnusedCode } from '../../scripts/helpers/webApp';

/** Bundles a file as the app is bundled, and serves it in the app's own page. */
export async function serveBundle(entry: string) {
  const bundle = `.cache/bench/${parse(entry).name}.js`;
  mkdirSync('.cache/bench', { recursive: true });
  const { ok, output } = await runExpo(
    [
      'export:embed',
      ...['--platform', 'web', '--dev', 'false'],
      ...['--entry-file', entry, '--bundle-output', bundle],
    ],
    withoutUnusedCode,
  );
  if (!ok) throw new Failure(`${output}\n${entry} could not be bundled.`);

  const script = readFileSync(bundle);
  const page = readFileSync('dist/web/index.html', 'utf8').replace(/src="[^"]+"/, 'src="/app.js"');
  const server = createServer(({ url }, response) => {
    const isScript = url === '/app.js';
    response.setHeader('Content-Type', isScript ? 'text/javascript' : 'text/html');
    response.end(isScript ? script : page);
  });
  await new Promise<void>((ready) => server.listen(0, ready));
  const { port } = server.address() as AddressInfo;
  return { address: `http://localhost:${port}`, close: () => server.close() };
}
