import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };

/** A centre and what shows around it, in degrees from edge to edge. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

export type MapCircle = MapPoint & {
  /** In metres. */
  radius: number;
  fillColor: string;
  strokeColor: string;
  strokeWidth: number;
  /** On phones only: a browser draws no element of its own for it. */
  testID?: string;
};

export type MapHandle = {
  /** Undefined while there is no map. */
  getCenter: () => Promise<MapPoint | undefined>;
  /** Shows all points, with this much room for what lies over the map's edges. */
  fitToPoints: (points: MapPoint[], insets?: MapInsets) => void;
  /** In `duration` milliseconds. */
  moveToRegion: (region: MapRegion, duration: number) => void;
};

type MapInsets = { top: number; right: number; bottom: number; left: number };

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Where the map opens. From then on it moves by itself, and tells where it has come to rest. */
  initialView: MapRegion | (MapPoint & { zoom: number });
  /** How far out and in a customer gets; none and 0 are no limit. */
  minZoom?: number;
  maxZoom?: number;
  /** "aroundCenter" leaves out double taps, which would move another place under a fixed pin. */
  zoomGestures?: 'all' | 'aroundCenter' | 'none';
  circle?: MapCircle;
  /** Only once the customer has allowed it. */
  showsUserLocation?: boolean;
  /** The handle works from here on. Never comes where no map can be drawn. */
  onReady?: () => void;
  /** A press beside all markers. */
  onPress?: () => void;
  /** The customer begins to move the map. */
  onDrag?: () => void;
  /** After each finished move, also one that the app has asked for. */
  onRegionChange?: (region: MapRegion) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Markers. */
  children?: ReactNode;
};

export type MapMarkerProps = MapPoint & {
  /** What a screen reader calls it. */
  name: string;
  onPress: () => void;
  /** Lies over its neighbours. */
  isInFront?: boolean;
  testID?: string;
  /** The drawing, whose middle marks the point. */
  children: ReactNode;
};
