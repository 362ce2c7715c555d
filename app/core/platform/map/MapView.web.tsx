import type * as Library from 'maplibre-gl';
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ContextType,
} from 'react';
import { StyleSheet, View } from 'react-native';

import { useAskAgain } from '#/core/device/useAskAgain';
import { logError } from '#/core/logging/logger';
import { buildEnv } from '#/core/platform/app/buildEnv';
import {
  getBoundsAround,
  getRegionBounds,
  libraryZoom,
  toRegion,
} from '#/core/platform/map/mapGeometry';
import type { MapPoint, MapViewProps } from '#/core/platform/map/mapTypes';
import { OnMap, OpenMapContext } from '#/core/platform/map/OnMap.web';
import { drawCircle, openBrowserMap } from '#/core/platform/map/openBrowserMap.web';
import { loadWithRetries } from '#/core/time/loadWithRetries';

/** The needed rules of the library's style sheet, which a lazy import doesn't load. */
const rules = `
.maplibregl-map { overflow: hidden; height: 100% }
.maplibregl-canvas, .maplibregl-marker { position: absolute; top: 0; left: 0 }
.maplibregl-canvas { touch-action: none }
.maplibregl-ctrl-top-right { position: absolute; top: 8px; right: 8px }
.maplibregl-ctrl-attrib { padding: 2px 24px 2px 8px; border-radius: 12px; background: #fff; font: 12px/20px sans-serif }
.maplibregl-ctrl-attrib summary { position: absolute; top: 2px; right: 0; width: 24px; text-align: center; list-style: none; cursor: pointer }
.maplibregl-ctrl-attrib summary::after { content: 'i' }
.maplibregl-ctrl-attrib:not(.maplibregl-compact-show) { height: 20px; padding-left: 0 }
.maplibregl-attrib-empty,
.maplibregl-compact:not(.maplibregl-compact-show) .maplibregl-ctrl-attrib-inner { display: none }
`;

/** A map; stays empty in a browser that can't draw maps. */
export function MapView({
  ref,
  initialView,
  minZoom,
  maxZoom,
  zoomGestures,
  circle,
  showsUserLocation,
  onReady,
  onPress,
  onDrag,
  onRegionChange,
  style,
  testID,
  children,
}: MapViewProps) {
  const container = useRef<HTMLDivElement>(null);
  const [openMap, setOpenMap] = useState<ContextType<typeof OpenMapContext>>();
  const map = openMap?.map;
  const [isBlank, setIsBlank] = useState(false);
  // The first move, if a screen asks for it before the library has loaded.
  const waitingMove = useRef<(map: Library.Map) => void>(undefined);

  function move(change: (map: Library.Map) => void) {
    if (map) change(map);
    else waitingMove.current = change;
  }

  useImperativeHandle(ref, () => ({
    async getCenter() {
      const center = map?.getCenter();
      return center && { latitude: center.lat, longitude: center.lng };
    },
    fitToPoints(points, padding) {
      move((map) => map.fitBounds(getBoundsAround(points), { padding, linear: true }));
    },
    moveToRegion(region, duration) {
      move((map) => map.fitBounds(getRegionBounds(region), { duration, linear: true }));
    },
  }));

  const open = useEffectEvent((library: typeof Library, element: HTMLElement) => {
    const map = openBrowserMap(library, element, { initialView, zoomGestures });
    // Once there is a style, errors are about pieces of the map.
    map.on('error', () => setIsBlank(!map.getStyle()));
    map.on('style.load', () => setIsBlank(false));
    setOpenMap({ map, Marker: library.Marker });
    return map;
  });
  const tellReady = useEffectEvent(() => onReady?.());
  const tellPress = useEffectEvent(() => onPress?.());
  const tellDrag = useEffectEvent(() => onDrag?.());
  const tellRegion = useEffectEvent((map: Library.Map) => {
    const [[west, south], [east, north]] = map.getBounds().toArray();
    onRegionChange?.(toRegion(map.getCenter().toArray(), [west, south, east, north]));
  });

  useEffect(() => {
    const element = container.current;
    let opened: Library.Map | undefined;
    let isGone = false;
    loadWithRetries(() => import('maplibre-gl'))
      .then((library) => {
        if (element && !isGone) opened = open(library, element);
      })
      .catch(logError);
    return () => {
      isGone = true;
      opened?.remove();
    };
  }, []);

  // On phones, the library does so by itself.
  useAskAgain(isBlank, async () => map?.setStyle(buildEnv('MAP_STYLE_URL'), { diff: false }));

  useEffect(() => {
    if (!map) return;
    map.on('click', ({ originalEvent }) => {
      // A press on a marker also reaches the map, and must not count as a press on the map.
      if (originalEvent.target === map.getCanvas()) tellPress();
    });
    map.on('movestart', ({ originalEvent }) => {
      // Moves by the app itself have no `originalEvent`.
      if (originalEvent) tellDrag();
    });
    map.on('moveend', () => tellRegion(map));
    waitingMove.current?.(map);
    tellReady();
  }, [map]);

  useEffect(() => {
    map?.setMinZoom(minZoom ? libraryZoom(minZoom) : undefined);
    map?.setMaxZoom(maxZoom ? libraryZoom(maxZoom) : undefined);
  }, [map, minZoom, maxZoom]);

  useEffect(() => {
    if (!map || !circle) return;
    const draw = () => drawCircle(map, circle);
    draw();
    map.on('style.load', draw);
    return () => void map.off('style.load', draw);
  }, [map, circle]);

  return (
    <View style={style ?? styles.fill} testID={testID}>
      <style href="map" precedence="default">
        {rules}
      </style>
      <div ref={container} />
      {openMap ? (
        <OpenMapContext value={openMap}>
          {showsUserLocation ? <UserLocation /> : null}
          {children}
        </OpenMapContext>
      ) : null}
    </View>
  );
}

function UserLocation() {
  const [point, setPoint] = useState<MapPoint>();

  useEffect(() => {
    // Without a position there is no dot, so failures need no handling.
    const watch = navigator.geolocation.watchPosition(
      ({ coords: { latitude, longitude } }) => setPoint({ latitude, longitude }),
      () => {},
    );
    return () => navigator.geolocation.clearWatch(watch);
  }, []);

  return point ? (
    <OnMap {...point}>
      <View style={styles.userLocation} />
    </OnMap>
  ) : null;
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  userLocation: {
    width: 18,
    height: 18,
    borderWidth: 3,
    borderRadius: 9,
    borderColor: '#fff',
    backgroundColor: '#33b5e5',
  },
});
