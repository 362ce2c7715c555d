import { Marker } from '@maplibre/maplibre-react-native';
import { View } from 'react-native';

import type { MapMarkerProps } from '#/core/platform/map/mapTypes';

const screenReaderPress = [{ name: 'activate' }];

/** A drawing at a place on the map that the customer can press. */
export function MapMarker({
  latitude,
  longitude,
  name,
  onPress,
  isInFront = false,
  testID,
  children,
}: MapMarkerProps) {
  // `Marker` handles the press, as a button inside it gets no touches.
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
