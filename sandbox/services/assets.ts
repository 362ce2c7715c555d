import { readFile } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import { refuse, type Route } from '../service';

const ASSETS = resolve(__dirname, '../assets');

export const assetRoutes: Route[] = [
  {
    method: 'GET',
    path: '/assets/fit-in/:size/*',
    handle: async ({ params }) => {
      const [, width, height] = /^(\d+)x(\d+)$/.exec(params.size) ?? [];
      const file = resolve(ASSETS, params['*'].replace(/^\/+/, ''));
      if (!width || !file.startsWith(ASSETS + sep)) return refuse(404, '404.imageNotFound');
      try {
        const drawing = await readFile(file, 'utf8');
        return {
          headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' },
          body: drawing.replace('<svg ', `<svg width="${width}" height="${height}" `),
        };
      } catch {
        return refuse(404, '404.imageNotFound');
      }
    },
  },
];
