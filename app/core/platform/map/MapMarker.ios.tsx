import { ViewAnnotation } from '@maplibre/maplibre-react-native';
import { View } from 'react-native';

import type { MapMarkerProps } from '#/core/platform/map/mapTypes';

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
  // VoiceOver reads the title of the annotation, and nothing that is inside.
  return (
    <ViewAnnotation
      title={name}
      lngLat={[longitude, latitude]}
      onPress={onPress}
      style={{ zIndex: isInFront ? 1 : 0 }}
    >
      <View testID={testID}>{children}</View>
    </ViewAnnotation>
  );
}
