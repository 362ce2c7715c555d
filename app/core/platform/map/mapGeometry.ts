import { computeDestinationPoint, getBounds, getBoundsOfDistance, getCenterOfBounds } from 'geolib';

import type { MapCircle, MapPoint, MapRegion } from '#/core/platform/map/mapTypes';

/** In the order of the map libraries: west, south, east, north. */
type Edges = [number, number, number, number];

/** The metres to show at least on each side of the centre; a single point needs them. */
const NEAREST_FIT = 150;

const CORNERS_OF_CIRCLE = 64;

/** The edges of an area that contains all points. */
export function edgesAround(points: MapPoint[]): Edges {
  const middle = getCenterOfBounds(points);
  const { minLng, minLat, maxLng, maxLat } = getBounds([
    ...points,
    ...getBoundsOfDistance(middle, NEAREST_FIT),
  ]);
  return [minLng, minLat, maxLng, maxLat];
}

export function edgesOf({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion): Edges {
  return [
    longitude - longitudeDelta / 2,
    latitude - latitudeDelta / 2,
    longitude + longitudeDelta / 2,
    latitude + latitudeDelta / 2,
  ];
}

export function regionOf(
  [longitude, latitude]: [number, number],
  [west, south, east, north]: Edges,
): MapRegion {
  return { latitude, longitude, latitudeDelta: north - south, longitudeDelta: east - west };
}

/** The library's zoom level. It is one lower than usual, as its tiles are twice as large. */
export function libraryZoom(zoom: number): number {
  return zoom - 1;
}

/** A circle as a polygon, as the libraries measure their own circles in pixels. */
export function circleShape({ radius, ...center }: MapCircle): GeoJSON.Polygon {
  const ring = Array.from({ length: CORNERS_OF_CIRCLE + 1 }, (_, corner) => {
    const bearing = ((corner % CORNERS_OF_CIRCLE) * 360) / CORNERS_OF_CIRCLE;
    const { longitude, latitude } = computeDestinationPoint(center, radius, bearing);
    return [longitude, latitude];
  });
  return { type: 'Polygon', coordinates: [ring] };
}
