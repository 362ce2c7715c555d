import type * as Library from 'maplibre-gl';

import { buildEnv } from '#/core/platform/app/buildEnv';
import { circleShape, getRegionBounds, libraryZoom } from '#/core/platform/map/mapGeometry';
import type { MapCircle, MapViewProps } from '#/core/platform/map/mapTypes';

const zooming = {
  all: {},
  aroundCenter: {
    doubleClickZoom: false,
    scrollZoom: { around: 'center' },
    touchZoomRotate: { around: 'center' },
  },
  none: { doubleClickZoom: false, scrollZoom: false, touchZoomRotate: false },
} as const;

const CIRCLE = 'circle';

/** Opens a map; throws in a browser without WebGL 2. */
export function openBrowserMap(
  { AttributionControl, Map, getVersion, setWorkerUrl }: typeof Library,
  container: HTMLElement,
  { initialView, zoomGestures = 'all' }: Pick<MapViewProps, 'initialView' | 'zoomGestures'>,
): Library.Map {
  setWorkerUrl(`/map-worker.js?v=${getVersion()}`);
  const { latitude, longitude } = initialView;
  const map = new Map({
    container,
    style: buildEnv('MAP_STYLE_URL'),
    ...('zoom' in initialView
      ? { center: [longitude, latitude], zoom: libraryZoom(initialView.zoom) }
      : { bounds: getRegionBounds(initialView) }),
    ...zooming[zoomGestures],
    boxZoom: false,
    dragRotate: false,
    maxPitch: 0,
    attributionControl: false,
  });
  map.touchZoomRotate.disableRotation();
  map.keyboard.disableRotation();
  // At the top, as screens put drawers and panels over the lower part of the map.
  map.addControl(new AttributionControl({ compact: true }), 'top-right');
  map.on('style.load', () => addCircleLayers(map));
  return map;
}

function addCircleLayers(map: Library.Map) {
  map.addSource(CIRCLE, { type: 'geojson', data: { type: 'FeatureCollection', features: [] } });
  map.addLayer({
    id: 'circle-area',
    source: CIRCLE,
    type: 'fill',
    paint: { 'fill-color': ['get', 'fillColor'] },
  });
  map.addLayer({
    id: 'circle-edge',
    source: CIRCLE,
    type: 'line',
    paint: { 'line-color': ['get', 'strokeColor'], 'line-width': ['get', 'strokeWidth'] },
  });
}

/** Draws the circle; does nothing until the map's style has loaded. */
export function drawCircle(map: Library.Map, circle: MapCircle) {
  map
    .getSource<Library.GeoJSONSource>(CIRCLE)
    ?.setData({ type: 'Feature', geometry: circleShape(circle), properties: circle });
}
