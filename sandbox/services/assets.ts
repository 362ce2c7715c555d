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
      // A reward may name its picture by the path that products have in the shop's catalogue.
      const name = params['*'].replace(/^\/+/, '').replace(/^api\/product\//, 'items/');
      const file = resolve(ASSETS, name);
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
  {
    method: 'GET',
    path: '/assets/promotion/images/:file',
    handle: ({ params }) => {
      const colour = headerColours[Number(/^win_(\d+)\.png$/.exec(params.file)?.[1]) - 1];
      if (!colour) return refuse(404, '404.imageNotFound');
      return {
        headers: { 'Content-Type': 'image/svg+xml', 'Cache-Control': 'max-age=86400' },
        body: winHeader(colour),
      };
    },
  },
];

/** One for each of the ten headers. */
const headerColours = [
  ...['#FFD34E', '#FFFFFF', '#FFB0BF', '#BDF5C6', '#BDE7FF'],
  ...['#FFE9A8', '#FFC999', '#E1D4FF', '#C9FFF4', '#FFF3F5'],
];

/** What is written over the hole of a ticket that has won. */
const winHeader = (colour: string) =>
  '<svg xmlns="http://www.w3.org/2000/svg" width="240" height="240" viewBox="0 0 240 240">' +
  `<text x="120" y="50" text-anchor="middle" fill="${colour}" font-family="sans-serif" ` +
  'font-weight="800" font-size="28">★ WINNER ★</text></svg>';
