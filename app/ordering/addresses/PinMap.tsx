import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import type { MapPoint, MapViewProps } from '#/core/platform/map/mapTypes';
import { MapView } from '#/core/platform/map/MapView';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { spacing } from '#/ui-kit/theme/theme';

/** What the map shows at first, in degrees from edge to edge. */
export const LATITUDE_DELTA = 0.0002;
export const LONGITUDE_DELTA = 0.001;

type Props = Omit<MapViewProps, 'initialView' | 'children'> & {
  /** Where the pin stands when the map opens. */
  start: MapPoint;
};

/** A map that moves under a fixed pin: the pinned point is the map's centre. */
export function PinMap({ start, style, ...map }: Props) {
  const initialView = {
    ...start,
    latitudeDelta: LATITUDE_DELTA,
    longitudeDelta: LONGITUDE_DELTA,
  };
  return (
    <View style={style}>
      <MapView {...map} initialView={initialView} style={styles.map} />
      <PlatformImage alt="" source={images.mapPin} style={styles.pin} />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { flex: 1 },
  // Its tip is in the middle of its lower edge.
  pin: {
    position: 'absolute',
    left: '50%',
    top: '50%',
    width: 48,
    height: 54,
    marginLeft: -spacing.large,
    marginTop: -54,
    pointerEvents: 'none',
  },
});
