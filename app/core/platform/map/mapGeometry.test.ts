import { LocationUtils } from '#/core/device/LocationUtils';
import { circleShape, getBoundsAround } from '#/core/platform/map/mapGeometry';

const highStreet = { latitude: 51.6214, longitude: -3.9436 };

test('a circle is as wide as its radius in every direction', () => {
  const colors = { fillColor: '#fff', strokeColor: '#000', strokeWidth: 1 };
  const [ring] = circleShape({ ...highStreet, radius: 200, ...colors }).coordinates;
  const radii = ring.map(([longitude, latitude]) =>
    LocationUtils.distance(highStreet, { latitude, longitude }),
  );
  expect(Math.min(...radii)).toBeGreaterThanOrEqual(199);
  expect(Math.max(...radii)).toBeLessThanOrEqual(201);
  expect(ring.at(-1)).toEqual(ring[0]);
});

test('a single point shows with the streets around it', () => {
  const [west, south, east, north] = getBoundsAround([highStreet]);
  const [corner, opposite] = [
    { latitude: south, longitude: west },
    { latitude: north, longitude: east },
  ];
  expect(LocationUtils.distance(corner, opposite)).toBeGreaterThan(400);
});
