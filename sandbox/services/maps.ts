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
    path: '/maps/areas.json',
    handle: async ({ world }) => {
      const land = JSON.parse(await readFile(join(__dirname, '../data/land.json'), 'utf8'));
      const { type, features } = createTowns(world);
      return { body: { type, features: [seaAround(land), ...features] } };
    },
  },
];

/** All that no coast encloses; in one file with the towns, some of which lie on it. */
function seaAround({ coordinates }: GeoJSON.MultiPolygon): GeoJSON.Feature {
  const world = [
    [-180, -85],
    [180, -85],
    [180, 85],
    [-180, 85],
    [-180, -85],
  ];
  const coasts = coordinates.map(([coast]) => coast);
  return {
    type: 'Feature',
    properties: { kind: 'sea' },
    geometry: { type: 'Polygon', coordinates: [world, ...coasts] },
  };
}

/** A MapLibre style. It has no texts, which would need font files. */
function createStyle(folder: string) {
  return {
    version: 8,
    sources: {
      areas: { type: 'geojson', data: `${folder}/areas.json`, attribution: 'Natural Earth' },
    },
    layers: [
      // Shows first, when a pin may stand on it already.
      { id: 'land', type: 'background', paint: { 'background-color': '#dfe8cf' } },
      drawAreas('sea', water),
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
  source: 'areas',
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
