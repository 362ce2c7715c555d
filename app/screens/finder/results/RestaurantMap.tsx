import { useEffect, useEffectEvent, useState, type RefObject } from 'react';
import { Dimensions, StyleSheet } from 'react-native';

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
  /** The drawer is open, and leaves only the upper part of the map to be seen. */
  isCovered: boolean;
  /** The customer has moved the map, which then stays as it is. */
  isMoved: boolean;
};

export const testIds = { MapView: 'RestaurantMap:MapView' } as const;

const FIT_DELAY = 500;

const mapHeight = Dimensions.get('window').height - HEADER_HEIGHT - drawerHeights.behindMap;
const heightBehindDrawer = drawerHeights.expanded - drawerHeights.behindMap;
const heightLeft = mapHeight - heightBehindDrawer;

/** The markers keep clear of what lies over the map: panels at its top, the drawer at its bottom. */
const edgePadding = {
  // On a small phone they would else lie on one another.
  top: Math.min(220, mapHeight / 3),
  right: 30,
  bottom: 100,
  left: 30,
};
const edgePaddingCovered = {
  ...edgePadding,
  top: heightLeft / 4,
  bottom: heightBehindDrawer + heightLeft / 6,
};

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
  const [showsUserLocation, setShowsUserLocation] = useState(false);
  useEffect(() => {
    void isLocationAccessPermitted().then(setShowsUserLocation);
  }, []);

  const showAll = useEffectEvent(() => {
    if (isMoved) return;
    const points = restaurants.map(({ geolocation }) => geolocation);
    mapRef.current?.fitToPoints(points, isCovered ? edgePaddingCovered : edgePadding);
  });
  // The records are new with every minute, and the map must stay where the customer has moved it.
  const refids = restaurants.map(({ refid }) => refid).join();
  useEffect(() => {
    const fitting = setTimeout(() => showAll(), FIT_DELAY);
    return () => clearTimeout(fitting);
  }, [refids, isCovered]);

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
