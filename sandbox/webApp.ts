import { readFile } from 'node:fs/promises';
import { extname, join, resolve, sep } from 'node:path';
import { refuse, type ServiceAnswer } from './service';

const WEB_ROOT = resolve(__dirname, '../dist/web');

const contentTypes: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.map': 'application/json',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
  '.woff2': 'font/woff2',
};

export function contentTypeOf(file: string): string {
  return contentTypes[extname(file)] ?? 'application/octet-stream';
}

/** A file of the built browser app; a path without a file ending is the app's own and opens it. */
export async function serveWebApp(path: string): Promise<ServiceAnswer> {
  const ending = extname(path);
  const file = resolve(join(WEB_ROOT, ending ? decodeURIComponent(path) : 'index.html'));
  if (!file.startsWith(WEB_ROOT + sep)) return refuse(404, '404.notFound');
  try {
    return {
      headers: {
        'Content-Type': contentTypeOf(file),
        // Names under /_expo/static carry a digest of the content, so they never change.
        'Cache-Control': path.startsWith('/_expo/static/') ? 'max-age=31536000' : 'no-cache',
      },
      body: await readFile(file),
      brotli: await readFile(`${file}.br`).catch(() => undefined),
    };
  } catch {
    if (ending) return refuse(404, '404.notFound');
    return { status: 404, body: 'The browser app is not built yet: "npm start" builds it.' };
  }
}
