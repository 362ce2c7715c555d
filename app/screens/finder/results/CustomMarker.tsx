import { memo } from 'react';

import { MapMarker } from '#/core/platform/map/MapMarker';
import type { MapPoint } from '#/core/platform/map/mapTypes';
import { RoundText } from '#/ui-kit/components/texts/RoundText';

type Props = MapPoint & {
  /** The place in the list, from 0. */
  index: number;
  restaurantName: string;
  isSelected: boolean;
  onPress: (index: number) => void;
};

/** A restaurant on the map, by its number in the list. */
// `memo`, as the compiler memoises only the list of all markers as a whole.
export const CustomMarker = memo(function CustomMarker({
  latitude,
  longitude,
  index,
  restaurantName,
  isSelected,
  onPress,
}: Props) {
  const label = String(index + 1);
  return (
    <MapMarker
      latitude={latitude}
      longitude={longitude}
      name={`${label}, ${restaurantName}`}
      onPress={() => onPress(index)}
      isInFront={isSelected}
    >
      <RoundText type="small" fontWeight={700} label={label} isSelected={isSelected} />
    </MapMarker>
  );
});
