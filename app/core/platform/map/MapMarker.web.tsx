// eslint-disable-next-line no-restricted-imports -- The platform layer can't use the kit.
import { Pressable } from 'react-native';

import type { MapMarkerProps } from '#/core/platform/map/mapTypes';
import { OnMap } from '#/core/platform/map/OnMap.web';

export function MapMarker({
  latitude,
  longitude,
  name,
  onPress,
  isInFront = false,
  testID,
  children,
}: MapMarkerProps) {
  return (
    <OnMap latitude={latitude} longitude={longitude} layer={isInFront ? 2 : 1}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={onPress}
        testID={testID}
      >
        {children}
      </Pressable>
    </OnMap>
  );
}
