import { Marker } from '@maplibre/maplibre-react-native';
import { View } from 'react-native';

import type { MapMarkerProps } from '#/core/platform/map/mapTypes';

const screenReaderPress = [{ name: 'activate' }];

/** A drawing at a place on the map, which can be pressed. */
export function MapMarker({
  latitude,
  longitude,
  name,
  onPress,
  isInFront = false,
  testID,
  children,
}: MapMarkerProps) {
  // On Android the map takes every touch, so a button inside the marker would hear of none.
  return (
    <Marker lngLat={[longitude, latitude]} onPress={onPress} style={{ zIndex: isInFront ? 1 : 0 }}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={name}
        accessibilityActions={screenReaderPress}
        onAccessibilityAction={onPress}
        testID={testID}
      >
        {children}
      </View>
    </Marker>
  );
}
