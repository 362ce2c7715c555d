import type { MapPoint } from '#/core/platform/map/mapTypes';

const METRES_PER_LATITUDE = 110_540;
const METRES_PER_LONGITUDE_AT_EQUATOR = 111_320;

/** The north, south, east and west points of a circle, whose radius is in metres. */
export function getBoundsForCircle(
  latitude: number,
  longitude: number,
  radius: number,
): MapPoint[] {
  const north = radius / METRES_PER_LATITUDE;
  const east = radius / (METRES_PER_LONGITUDE_AT_EQUATOR * Math.cos((latitude * Math.PI) / 180));
  return [
    { latitude: latitude + north, longitude },
    { latitude: latitude - north, longitude },
    { latitude, longitude: longitude + east },
    { latitude, longitude: longitude - east },
  ];
}
