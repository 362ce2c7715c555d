import {
  Camera,
  GeoJSONSource,
  Layer,
  Map,
  UserLocation,
  type CameraRef,
  type LngLatBounds,
  type MapRef,
} from '@maplibre/maplibre-react-native';
import { useImperativeHandle, useRef } from 'react';

import { buildEnv } from '#/core/platform/app/buildEnv';
import {
  circleShape,
  getBoundsAround,
  getRegionBounds,
  libraryZoom,
  toRegion,
} from '#/core/platform/map/mapGeometry';
import type { MapCircle, MapViewProps } from '#/core/platform/map/mapTypes';

/** At the top, as screens put drawers and panels over the lower part of the map. */
const attributionPosition = { top: 8, right: 8 };

/** A map that always faces north. */
export function MapView({
  ref,
  initialView,
  minZoom,
  maxZoom,
  zoomGestures = 'all',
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
  const map = useRef<MapRef>(null);
  const camera = useRef<CameraRef>(null);
  // On Android the camera joins the map with its style: until then the map is at 0°, 0°, drops each
  // move, and can even end the app when it is asked.
  const hasStyle = useRef(false);
  /** The last move that a screen asked for before that. */
  const waitingMove = useRef<() => void>(undefined);

  function move(bounds: LngLatBounds, options: Parameters<CameraRef['fitBounds']>[1]) {
    const go = () => camera.current?.fitBounds(bounds, { ...options, easing: 'ease' });
    if (hasStyle.current) go();
    else waitingMove.current = go;
  }

  useImperativeHandle(ref, () => ({
    async getCenter() {
      const center = hasStyle.current ? await map.current?.getCenter() : undefined;
      return center && { latitude: center[1], longitude: center[0] };
    },
    fitToPoints: (points, padding) => move(getBoundsAround(points), { padding, duration: 500 }),
    moveToRegion: (region, duration) => move(getRegionBounds(region), { duration }),
  }));

  function onStyle() {
    hasStyle.current = true;
    waitingMove.current?.();
    waitingMove.current = undefined;
    onReady?.();
  }

  return (
    <Map
      ref={map}
      mapStyle={buildEnv('MAP_STYLE_URL')}
      touchZoom={zoomGestures !== 'none'}
      doubleTapZoom={zoomGestures === 'all'}
      doubleTapHoldZoom={zoomGestures === 'all'}
      touchRotate={false}
      touchPitch={false}
      logo={false}
      attributionPosition={attributionPosition}
      onDidFinishLoadingStyle={onStyle}
      onPress={onPress}
      onRegionWillChange={({ nativeEvent }) => {
        if (nativeEvent.userInteraction) onDrag?.();
      }}
      onRegionDidChange={({ nativeEvent: { center, bounds } }) =>
        onRegionChange?.(toRegion(center, bounds))
      }
      style={style}
      testID={testID}
    >
      <Camera
        ref={camera}
        initialViewState={
          'zoom' in initialView
            ? {
                center: [initialView.longitude, initialView.latitude],
                zoom: libraryZoom(initialView.zoom),
              }
            : { bounds: getRegionBounds(initialView) }
        }
        minZoom={minZoom ? libraryZoom(minZoom) : undefined}
        maxZoom={maxZoom ? libraryZoom(maxZoom) : undefined}
      />
      {circle ? <Circle {...circle} /> : null}
      {showsUserLocation ? <UserLocation /> : null}
      {children}
    </Map>
  );
}

function Circle(circle: MapCircle) {
  const { fillColor, strokeColor, strokeWidth, testID } = circle;
  return (
    <GeoJSONSource data={circleShape(circle)} testID={testID}>
      <Layer type="fill" paint={{ 'fill-color': fillColor }} />
      <Layer type="line" paint={{ 'line-color': strokeColor, 'line-width': strokeWidth }} />
    </GeoJSONSource>
  );
}
