// Writes the outline of the land that the local services' map shows, so that the package it comes
// from is only needed here. Run: npx tsx scripts/writeLand.ts
import { readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

import { merge } from 'topojson-client';

/** ISO 3166-1: the United Kingdom, Ireland and the Isle of Man. */
const countries = ['826', '372', '833'];

/** Thousandths of a degree are finer than the coast is drawn. */
function round(ring: number[][]) {
  const points = ring.map((point) => point.map((degrees) => Number(degrees.toFixed(3))));
  return points.filter((point, index) => String(point) !== String(points[index - 1]));
}

function write() {
  const atlas = JSON.parse(readFileSync(require.resolve('world-atlas/countries-10m.json'), 'utf8'));
  const shapes = atlas.objects.countries.geometries;
  const land = merge(
    atlas,
    shapes.filter(({ id }: { id: string }) => countries.includes(id)),
  );
  const coordinates = land.coordinates
    .map((polygon) => polygon.map(round))
    // What is left of an islet that is smaller than that.
    .filter(([coast]) => coast.length > 3);

  const target = path.join(__dirname, '../sandbox/data/land.json');
  writeFileSync(target, `${JSON.stringify({ type: 'MultiPolygon', coordinates })}\n`);
}

write();
