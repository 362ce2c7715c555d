import { useEffect, useEffectEvent, useState, type RefObject } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { isLocationAccessPermitted } from '#/core/device/location/isLocationAccessPermitted';
import type { MapHandle } from '#/core/platform/map/mapTypes';
import { MapView } from '#/core/platform/map/MapView';
import { CustomMarker } from '#/screens/finder/results/CustomMarker';
import { drawerHeights } from '#/screens/finder/results/drawerHeights';
import type { FoundRestaurant } from '#/screens/finder/results/foundRestaurants';
import { HEADER_HEIGHT } from '#/screens/finder/SearchHeader';

type Props = {
  restaurants: FoundRestaurant[];
  onMarkerPress: (index: number) => void;
  mapRef: RefObject<MapHandle | null>;
  selectedRestaurantIndex: number;
  onMapPress: () => void;
  onMapMove: () => void;
  /** Whether the open drawer covers the lower part of the map. */
  isCovered: boolean;
  /** Whether the customer has moved the map, which then no longer moves by itself. */
  isMoved: boolean;
};

export const testIds = { MapView: 'RestaurantMap:MapView' } as const;

const FIT_DELAY = 500;

/** Keeps the markers clear of the panels at the top and the drawer at the bottom. */
function getEdgePadding(screenHeight: number, isCovered: boolean) {
  const mapHeight = screenHeight - HEADER_HEIGHT - drawerHeights.behindMap;
  const heightBehindDrawer = screenHeight * drawerHeights.expanded - drawerHeights.behindMap;
  const heightLeft = mapHeight - heightBehindDrawer;
  const sides = { right: 30, left: 30 };
  return isCovered
    ? { ...sides, top: heightLeft / 4, bottom: heightBehindDrawer + heightLeft / 6 }
    : // On a small phone, 220 and 100 would leave the markers too little room.
      { ...sides, top: Math.min(220, mapHeight / 3), bottom: Math.min(100, mapHeight / 4) };
}

/** The found restaurants on the map, each with its number in the list. */
export function RestaurantMap({
  restaurants,
  onMarkerPress,
  mapRef,
  selectedRestaurantIndex,
  onMapPress,
  onMapMove,
  isCovered,
  isMoved,
}: Props) {
  const { height } = useWindowDimensions();
  const [showsUserLocation, setShowsUserLocation] = useState(false);
  useEffect(() => {
    void isLocationAccessPermitted().then(setShowsUserLocation);
  }, []);

  const showAll = useEffectEvent(() => {
    if (isMoved) return;
    const points = restaurants.map(({ geolocation }) => geolocation);
    mapRef.current?.fitToPoints(points, getEdgePadding(height, isCovered));
  });
  // The records change every minute, but only other restaurants or a turned phone may move the map.
  const refids = restaurants.map(({ refid }) => refid).join();
  useEffect(() => {
    const fitting = setTimeout(() => showAll(), FIT_DELAY);
    return () => clearTimeout(fitting);
  }, [refids, isCovered, height]);

  return (
    <MapView
      ref={mapRef}
      initialView={{
        latitude: Number(EnvUtils.getEnvParamOrThrow('map.defaultLatitude')),
        longitude: Number(EnvUtils.getEnvParamOrThrow('map.defaultLongitude')),
        zoom: 12,
      }}
      showsUserLocation={showsUserLocation}
      onPress={onMapPress}
      onDrag={onMapMove}
      style={styles.map}
      testID={testIds.MapView}
    >
      {restaurants.map(({ refid, name, geolocation }, index) => (
        <CustomMarker
          key={refid}
          latitude={geolocation.latitude}
          longitude={geolocation.longitude}
          index={index}
          restaurantName={name}
          isSelected={index === selectedRestaurantIndex}
          onPress={onMarkerPress}
        />
      ))}
    </MapView>
  );
}

const styles = StyleSheet.create({ map: { flex: 1 } });
