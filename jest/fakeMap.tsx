import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { Pressable, View } from 'react-native';

import { getBoundsAround, toRegion } from '#/core/platform/map/mapGeometry';
import type {
  MapMarkerProps,
  MapPoint,
  MapRegion,
  MapViewProps,
} from '#/core/platform/map/mapTypes';

/**
 * A map without a picture, which is at once where it is told to be. A test moves it with the events
 * "drag" and "regionChange", the latter with the new region.
 */
export function MapView(props: MapViewProps) {
  const { ref, initialView, circle, onReady, onPress, onDrag, testID, children } = props;
  const center = useRef<MapPoint>(initialView);

  function onRegionChange(region: MapRegion) {
    center.current = region;
    props.onRegionChange?.(region);
  }

  useImperativeHandle(ref, () => ({
    async getCenter() {
      const { latitude, longitude } = center.current;
      return { latitude, longitude };
    },
    fitToPoints(points) {
      const [west, south, east, north] = getBoundsAround(points);
      const middle: [number, number] = [(west + east) / 2, (south + north) / 2];
      onRegionChange(toRegion(middle, [west, south, east, north]));
    },
    moveToRegion: onRegionChange,
  }));

  const tellReady = useEffectEvent(() => onReady?.());
  useEffect(() => tellReady(), []);

  const byHand = { onDrag, onRegionChange };
  return (
    <Pressable accessible={false} onPress={onPress} testID={testID} {...byHand}>
      {circle ? <View testID={circle.testID} /> : null}
      {children}
    </Pressable>
  );
}

export function MapMarker({ name, onPress, testID, children }: MapMarkerProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      onPress={onPress}
      testID={testID}
    >
      {children}
    </Pressable>
  );
}
