import { computeDestinationPoint, getBounds, getBoundsOfDistance, getCenterOfBounds } from 'geolib';

import type { MapCircle, MapPoint, MapRegion } from '#/core/platform/map/mapTypes';

/** In the order of the map libraries: west, south, east, north. */
type Bounds = [number, number, number, number];

/** The metres to show at least on each side of the centre; a single point needs them. */
const NEAREST_FIT = 150;

const CORNERS_OF_CIRCLE = 64;

/** The bounds of an area that contains all points. */
export function getBoundsAround(points: MapPoint[]): Bounds {
  const middle = getCenterOfBounds(points);
  const { minLng, minLat, maxLng, maxLat } = getBounds([
    ...points,
    ...getBoundsOfDistance(middle, NEAREST_FIT),
  ]);
  return [minLng, minLat, maxLng, maxLat];
}

export function getRegionBounds({
  latitude,
  longitude,
  latitudeDelta,
  longitudeDelta,
}: MapRegion): Bounds {
  return [
    longitude - longitudeDelta / 2,
    latitude - latitudeDelta / 2,
    longitude + longitudeDelta / 2,
    latitude + latitudeDelta / 2,
  ];
}

export function toRegion(
  [longitude, latitude]: [number, number],
  [west, south, east, north]: Bounds,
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
