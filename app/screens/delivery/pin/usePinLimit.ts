import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { LocationUtils } from '#/core/device/LocationUtils';
import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import type { MapHandle, MapPoint, MapRegion } from '#/core/platform/map/mapTypes';
import { LATITUDE_DELTA, LONGITUDE_DELTA } from '#/ordering/addresses/PinMap';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getBoundsForCircle } from '#/screens/delivery/pin/getBoundsForCircle';

const MOVE_BACK = 100;
/** The circle keeps clear of the map's edges. */
const insets = { top: 8, right: 8, bottom: 8, left: 8 };

/** Keeps the pin near the place of the address: further away it is refused and brought back. */
export function usePinLimit() {
  const { vexaDeliveryDistanceLimit: limit, enableAutoZoomMapPinDrop } = useConfig();
  const { trackEvent } = useEventTracker();
  const located = useFindRestaurantStore((store) => store.userGeoLocation);
  const map = useRef<MapHandle>(null);
  const span = useRef({ latitudeDelta: LATITUDE_DELTA, longitudeDelta: LONGITUDE_DELTA });
  const [isReady, setIsReady] = useState(false);
  const [isTooFar, setIsTooFar] = useState(false);

  const fitCircle = () =>
    map.current?.fitToPoints(
      getBoundsForCircle(located.latitude, located.longitude, limit),
      insets,
    );

  const openOnCircle = useEffectEvent(fitCircle);
  useEffect(() => {
    if (isReady && enableAutoZoomMapPinDrop) openOnCircle();
  }, [isReady, enableAutoZoomMapPinDrop, limit, located]);

  /** Whether the pin is near enough; if not, warns the customer. An unknown place has no limit. */
  function accept(pin: MapPoint): boolean {
    const isNear = LocationUtils.distance(located, pin) <= limit;
    if (!isNear && !isTooFar) {
      setIsTooFar(true);
      trackEvent(events.errorPopup, {
        form_error_message: actions.mapPinAddressActions.movedPinToFar,
      });
      logError(new Error('map pin moved too far'), VEXADeliveryError.MapPinMovedTooFar);
    }
    return isNear;
  }

  function onRegionChange({ latitudeDelta, longitudeDelta, ...center }: MapRegion) {
    if (accept(center)) span.current = { latitudeDelta, longitudeDelta };
  }

  function closeWarning() {
    // Moves fast: if a finger stopped the map on its way, the warning would come again.
    map.current?.moveToRegion({ ...located, ...span.current }, MOVE_BACK);
    trackEvent(events.resetMapPinDropLocation);
    setTimeout(() => {
      setIsTooFar(false);
      if (enableAutoZoomMapPinDrop) fitCircle();
    }, MOVE_BACK);
  }

  return {
    map,
    limit,
    accept,
    isTooFar,
    closeWarning,
    onReady: () => setIsReady(true),
    onRegionChange,
  };
}
