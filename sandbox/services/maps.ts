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
  return {
    version: 8,
    sources: {
      land: { type: 'geojson', data: `${folder}/land.json`, attribution: 'Natural Earth' },
      towns: { type: 'geojson', data: `${folder}/towns.json` },
    },
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': water } },
      { id: 'land', source: 'land', type: 'fill', paint: { 'fill-color': '#dfe8cf' } },
      drawAreas('ground', '#eeeadf'),
      drawAreas('green', '#cbe3b3'),
      drawAreas('water', water),
      { ...drawAreas('house', '#d9d1c1'), minzoom: 14 },
      drawRoads('street', '#ffffff', 8),
      drawRoads('road', '#fbd98c', 16),
    ],
  };
}

const water = '#a9cfe8';

const ofKind = (kind: string) => ({
  id: kind,
  source: 'towns',
  filter: ['==', ['get', 'kind'], kind],
});

const drawAreas = (kind: string, color: string) => ({
  ...ofKind(kind),
  type: 'fill',
  paint: { 'fill-color': color },
});

/** `width` in metres, so that a road grows with its surroundings. */
const drawRoads = (kind: string, color: string, width: number) => ({
  ...ofKind(kind),
  type: 'line',
  layout: { 'line-cap': 'round', 'line-join': 'round' },
  paint: {
    'line-color': color,
    'line-width': [
      'interpolate',
      ['exponential', 2],
      ['zoom'],
      11,
      width / 48,
      18,
      (width / 48) * 128,
    ],
  },
});
