import type { World } from '../world';

type Point = { latitude: number; longitude: number };

/** A place on the map as GeoJSON has it: longitude, then latitude. */
type Position = [number, number];

/** Draws in a quarter: `at` takes parts of its width and height, from the south-west corner. */
type Quarter = { at: (x: number, y: number) => Position; chance: number; isLivedIn: boolean };

/** In degrees, some 2 km from the middle to the edge. */
const RADIUS = { latitude: 0.018, longitude: 0.029 };
/** A quarter between main roads, some 450 m wide. */
const QUARTER = { latitude: 0.004, longitude: 0.0065 };
/** So many streets and one lie between two main roads. */
const BLOCKS = 6;
/** A river runs through every eleventh row of quarters, from one on where nobody lives. */
const isByRiver = (row: number) => row % 11 === 9;

const CORNERS = 48;

/**
 * An invented town around each place where something can be ordered or delivered: the true coast is
 * so coarse that some of them would lie at sea. The property `kind` tells how a feature is drawn.
 */
export function createTowns({ restaurants, addresses, places }: World): GeoJSON.FeatureCollection {
  const homes = addresses.map(({ latitude, longitude }) => ({
    latitude: Number(latitude),
    longitude: Number(longitude),
  }));
  const middles: Point[] = [
    ...restaurants.flatMap(({ geolocation }) => geolocation ?? []),
    ...homes,
    ...places.map(({ lat, lng }) => ({ latitude: lat, longitude: lng })),
  ];
  const livedIn = new Set(homes.flatMap((home) => quartersAround(home, 1)));
  // Neighbouring towns share the quarters between them.
  const quarters = new Set(middles.flatMap((middle) => quartersAround(middle, 4)));
  return {
    type: 'FeatureCollection',
    features: [
      ...middles.map((middle) => polygons('ground', [edgeOf(middle)])),
      ...[...quarters].flatMap((name) => drawQuarter(name, livedIn.has(name))),
    ],
  };
}

function edgeOf({ latitude, longitude }: Point): Position[] {
  return Array.from({ length: CORNERS }, (_, corner) => {
    const angle = (corner / CORNERS) * 2 * Math.PI;
    return [
      longitude + RADIUS.longitude * Math.cos(angle),
      latitude + RADIUS.latitude * Math.sin(angle),
    ];
  });
}

/** The quarters up to so many steps away, by column and row. */
function quartersAround({ latitude, longitude }: Point, steps: number): string[] {
  const column = Math.floor(longitude / QUARTER.longitude);
  const row = Math.floor(latitude / QUARTER.latitude);
  const offsets = Array.from({ length: 2 * steps + 1 }, (_, index) => index - steps);
  return offsets.flatMap((x) =>
    offsets.filter((y) => Math.hypot(x, y) <= steps + 0.5).map((y) => `${column + x} ${row + y}`),
  );
}

/** Something between 0 and 1 that is always the same for a crossing. */
const chanceAt = (column: number, row: number) =>
  Math.abs(Math.sin(column * 12.9898 + row * 78.233) * 43758.5453) % 1;

/** Where two main roads cross: never quite on the grid, so that the roads bend. */
function crossing(column: number, row: number): Position {
  const shift = (chance: number) => 0.5 * (chance - 0.5);
  return [
    (column + shift(chanceAt(column, row))) * QUARTER.longitude,
    (row + shift(chanceAt(row, column))) * QUARTER.latitude,
  ];
}

function drawQuarter(name: string, isLivedIn: boolean): GeoJSON.Feature[] {
  const [column, row] = name.split(' ').map(Number);
  const [southWest, southEast] = [crossing(column, row), crossing(column + 1, row)];
  const [northWest, northEast] = [crossing(column, row + 1), crossing(column + 1, row + 1)];
  const between = (from: Position, to: Position, part: number): Position => [
    from[0] + (to[0] - from[0]) * part,
    from[1] + (to[1] - from[1]) * part,
  ];
  const at = (x: number, y: number) =>
    between(between(southWest, southEast, x), between(northWest, northEast, x), y);

  const quarter = { at, chance: chanceAt(column, row), isLivedIn };
  return [
    ...(isByRiver(row) ? drawRiver(quarter) : drawBlocks(quarter)),
    // The others belong to the next quarters.
    lines('road', [[northWest, southWest, southEast]]),
  ];
}

/** Water between two green banks, with a bridge. */
function drawRiver({ at }: Quarter): GeoJSON.Feature[] {
  return [
    polygons('green', [box(at, 0, 0, 1, 1)]),
    polygons('water', [box(at, 0, 0.3, 1, 0.7)]),
    lines('street', [[at(0.5, 0), at(0.5, 1)]]),
  ];
}

/** Streets with houses where somebody lives; here and there a park instead. */
function drawBlocks({ at, chance, isLivedIn }: Quarter): GeoJSON.Feature[] {
  if (chance < 0.12 && !isLivedIn) {
    return [
      polygons('green', [box(at, 0, 0, 1, 1)]),
      polygons('water', [box(at, 0.35, 0.3, 0.6, 0.55)]),
    ];
  }
  // Some blocks are twice as long as others.
  const columns = chance < 0.5 ? BLOCKS : BLOCKS / 2;
  const rows = chance < 0.5 ? BLOCKS / 2 : BLOCKS;
  const inner = (count: number) =>
    Array.from({ length: count - 1 }, (_, index) => (index + 1) / count);
  const streets = lines('street', [
    ...inner(columns).map((x) => [at(x, 0), at(x, 1)]),
    ...inner(rows).map((y) => [at(0, y), at(1, y)]),
  ]);
  return isLivedIn ? [polygons('house', houses(at, columns, rows)), streets] : [streets];
}

/** Two rows of houses in each block, back to back. */
function houses(at: Quarter['at'], columns: number, rows: number): Position[][] {
  const along = 12 / columns;
  const across = 2 * rows;
  return Array.from({ length: columns * along * across }, (_, index) => {
    const x = index % (columns * along);
    const y = Math.floor(index / (columns * along));
    const [left, top] = [(x + 0.15) / (columns * along), (y + 0.2) / across];
    return box(at, left, top, left + 0.7 / (columns * along), top + 0.6 / across);
  });
}

const box = (at: Quarter['at'], left: number, bottom: number, right: number, top: number) => [
  at(left, bottom),
  at(right, bottom),
  at(right, top),
  at(left, top),
];

const polygons = (kind: string, rings: Position[][]) =>
  feature(kind, {
    type: 'MultiPolygon',
    coordinates: rings.map((ring) => [[...ring, ring[0]].map(shorten)]),
  });

const lines = (kind: string, coordinates: Position[][]) =>
  feature(kind, {
    type: 'MultiLineString',
    coordinates: coordinates.map((line) => line.map(shorten)),
  });

const feature = (kind: string, geometry: GeoJSON.Geometry): GeoJSON.Feature => ({
  type: 'Feature',
  properties: { kind },
  geometry,
});

/** To a metre. */
const shorten = (position: Position) => position.map((degrees) => Number(degrees.toFixed(5)));
