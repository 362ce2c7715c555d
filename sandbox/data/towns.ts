import type { World } from '../world';

type Point = { latitude: number; longitude: number };

/** In degrees, some 2 km from the middle to the edge. */
const RADIUS = { latitude: 0.018, longitude: 0.029 };
/** Some 55 m: at least one street shows on the nearest view of a front door. */
const BLOCK = { latitude: 0.0005, longitude: 0.0008 };

const CORNERS = 48;

/**
 * Ground and a grid of streets, all invented, around each place where something can be ordered or
 * delivered: the true coast is so coarse that some of them would lie at sea.
 */
export function createTowns({ restaurants, addresses, places }: World): GeoJSON.FeatureCollection {
  const points: Point[] = [
    ...restaurants.flatMap(({ geolocation }) => geolocation ?? []),
    ...addresses.map(({ latitude, longitude }) => ({
      latitude: Number(latitude),
      longitude: Number(longitude),
    })),
    ...places.map(({ lat, lng }) => ({ latitude: lat, longitude: lng })),
  ];
  // Neighbours share the streets around them.
  const middles = new Map(
    points.map((point) => [`${point.latitude.toFixed(2)} ${point.longitude.toFixed(2)}`, point]),
  );
  const features = [...middles.values()].flatMap((middle) => [
    feature({ type: 'Polygon', coordinates: [edge(middle)] }),
    feature({ type: 'MultiLineString', coordinates: streets(middle) }),
  ]);
  return { type: 'FeatureCollection', features };
}

function feature(geometry: GeoJSON.Geometry): GeoJSON.Feature {
  return { type: 'Feature', properties: {}, geometry };
}

function edge({ latitude, longitude }: Point) {
  return Array.from({ length: CORNERS + 1 }, (_, corner) => {
    const angle = ((corner % CORNERS) / CORNERS) * 2 * Math.PI;
    return position(
      longitude + RADIUS.longitude * Math.cos(angle),
      latitude + RADIUS.latitude * Math.sin(angle),
    );
  });
}

function streets({ latitude, longitude }: Point) {
  const eastward = gridLines(latitude, RADIUS.latitude, BLOCK.latitude).map(({ at, length }) => [
    position(longitude - RADIUS.longitude * length, at),
    position(longitude + RADIUS.longitude * length, at),
  ]);
  const northward = gridLines(longitude, RADIUS.longitude, BLOCK.longitude).map(
    ({ at, length }) => [
      position(at, latitude - RADIUS.latitude * length),
      position(at, latitude + RADIUS.latitude * length),
    ],
  );
  return [...eastward, ...northward];
}

/** The lines of one grid for the whole country that cross a town; `length` is a part of its width. */
function gridLines(middle: number, radius: number, block: number) {
  const first = Math.ceil((middle - radius) / block);
  const last = Math.floor((middle + radius) / block);
  return Array.from({ length: last - first + 1 }, (_, index) => {
    const at = (first + index) * block;
    return { at, length: Math.sqrt(1 - ((at - middle) / radius) ** 2) };
  });
}

function position(longitude: number, latitude: number) {
  return [Number(longitude.toFixed(5)), Number(latitude.toFixed(5))];
}
