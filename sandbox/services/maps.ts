import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { createTowns } from '../data/towns';
import type { Route } from '../service';

export const mapRoutes: Route[] = [
  {
    method: 'GET',
    path: '/maps/style.json',
    handle: ({ origin }) => ({ body: createStyle(`${origin}/dev/maps`) }),
  },
  {
    method: 'GET',
    path: '/maps/land.json',
    handle: async () => ({
      headers: { 'Content-Type': 'application/json' },
      body: await readFile(join(__dirname, '../data/land.json')),
    }),
  },
  {
    method: 'GET',
    path: '/maps/towns.json',
    handle: ({ world }) => ({ body: createTowns(world) }),
  },
];

/** A MapLibre style. It has no texts, which would need font files. */
function createStyle(folder: string) {
  const ground = '#f3f0e6';
  return {
    version: 8,
    sources: {
      land: { type: 'geojson', data: `${folder}/land.json`, attribution: 'Natural Earth' },
      towns: { type: 'geojson', data: `${folder}/towns.json` },
    },
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': '#a9cfe8' } },
      { id: 'land', source: 'land', type: 'fill', paint: { 'fill-color': '#dfe8cf' } },
      {
        id: 'ground',
        source: 'towns',
        type: 'fill',
        filter: ['==', ['geometry-type'], 'Polygon'],
        paint: { 'fill-color': ground },
      },
      {
        id: 'streets',
        source: 'towns',
        type: 'line',
        filter: ['==', ['geometry-type'], 'LineString'],
        paint: {
          'line-color': '#c9c3b4',
          'line-width': ['interpolate', ['exponential', 2], ['zoom'], 11, 0.1, 18, 10],
        },
      },
    ],
  };
}
