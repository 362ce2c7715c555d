import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };

/** The map's centre, and the height and width of the visible area in degrees. */
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

export type MapCircle = MapPoint & {
  /** In metres. */
  radius: number;
  fillColor: string;
  strokeColor: string;
  strokeWidth: number;
  /** Has no effect in a browser, where the circle isn't an element. */
  testID?: string;
};

export type MapHandle = {
  /** Undefined until the map is ready. */
  getCenter: () => Promise<MapPoint | undefined>;
  /** Shows all points; `insets` is the space that other views cover at the map's edges. */
  fitToPoints: (points: MapPoint[], insets?: MapInsets) => void;
  /** `duration` is in milliseconds. */
  moveToRegion: (region: MapRegion, duration: number) => void;
};

type MapInsets = { top: number; right: number; bottom: number; left: number };

export type MapViewProps = {
  ref?: Ref<MapHandle>;
  /** Where the map opens. Later changes have no effect; see `onRegionChange`. */
  initialView: MapRegion | (MapPoint & { zoom: number });
  /** Limits of the customer's zoom; undefined and 0 mean no limit. */
  minZoom?: number;
  maxZoom?: number;
  /** "aroundCenter" disables double taps, which would move the map under a fixed pin. */
  zoomGestures?: 'all' | 'aroundCenter' | 'none';
  circle?: MapCircle;
  /** Takes effect only after the customer has allowed the location. */
  showsUserLocation?: boolean;
  /** The map's ref can be used from now on. Never called if the map can't be drawn. */
  onReady?: () => void;
  /** The customer pressed the map, not a marker. */
  onPress?: () => void;
  /** The customer starts to move the map. */
  onDrag?: () => void;
  /** Called after each move, even one by the app. */
  onRegionChange?: (region: MapRegion) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children?: ReactNode;
};

export type MapMarkerProps = MapPoint & {
  /** The marker's name for screen readers. */
  name: string;
  onPress: () => void;
  /** Draws the marker over its neighbours. */
  isInFront?: boolean;
  testID?: string;
  /** The drawing; its centre lies on the point. */
  children: ReactNode;
};
