import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import type { Glyph } from '../../app/ui-kit/icons/glyph';

export type Picture = { size: [width: number, height: number]; body: string };

export const shape = (fill: string, d: string) => `<path fill="${fill}" d="${d}"/>`;

export const line = (stroke: string, width: number, d: string) =>
  `<path fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" ` +
  `stroke-linejoin="round" d="${d}"/>`;

export const disc = (fill: string, x: number, y: number, radius: number) =>
  `<circle fill="${fill}" cx="${x}" cy="${y}" r="${radius}"/>`;

export const oval = (fill: string, x: number, y: number, radiusX: number, radiusY: number) =>
  `<ellipse fill="${fill}" cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}"/>`;

export const box = (
  fill: string,
  x: number,
  y: number,
  width: number,
  height: number,
  radius = 0,
) => `<rect fill="${fill}" x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}"/>`;

/** A drawing moved to a place, turned about it and made larger or smaller. */
export const at = (x: number, y: number, body: string, scale = 1, degrees = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale})">${body}</g>`;

/** The paths of one of the kit's glyphs. */
export const draw = (paths: Glyph['paths'], colour = 'none') =>
  paths
    .map((path) => (typeof path === 'string' ? { d: path } : path))
    .map(({ d, fill = colour, strokeWidth }) =>
      strokeWidth ? line(fill, strokeWidth, d) : shape(fill, d),
    )
    .join('');

export const svg = ({ size: [width, height], body }: Picture) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
  `viewBox="0 0 ${width} ${height}">${body}</svg>\n`;

/** Puts the pictures, by their names, in the place of all that a folder held. */
export function replacePictures(folder: string, pictures: Record<string, Picture>) {
  rmSync(folder, { recursive: true, force: true });
  for (const [name, picture] of Object.entries(pictures)) {
    const file = join(folder, `${name}.svg`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, svg(picture));
  }
}
