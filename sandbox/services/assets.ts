import { readFile } from 'node:fs/promises';
import { resolve, sep } from 'node:path';
import { refuse, type Route } from '../service';

const ASSETS = resolve(__dirname, '../assets');

/** Width to height of every picture here. */
const aspectRatio = 1.5;

export const assetRoutes: Route[] = [
  {
    method: 'GET',
    path: '/assets/fit-in/:size/*',
    handle: async ({ params }) => {
      const [, width, height] = /^(\d+(?:\.\d+)?)x(\d+(?:\.\d+)?)$/.exec(params.size) ?? [];
      const file = resolve(ASSETS, params['*'].replace(/^\/+/, ''));
      if (!width || !file.startsWith(ASSETS + sep)) return refuse(404, '404.imageNotFound');
      try {
        const drawing = await readFile(file, 'utf8');
        const fitted = Math.min(Number(width), Number(height) * aspectRatio);
        return {
          headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' },
          body: drawing.replace(
            '<svg ',
            `<svg width="${fitted}" height="${fitted / aspectRatio}" `,
          ),
        };
      } catch {
        return refuse(404, '404.imageNotFound');
      }
    },
  },
];
