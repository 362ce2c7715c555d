import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { usePreciseLocationPermission } from '#/core/device/location/usePreciseLocationPermission';
import { LocationUtils } from '#/core/device/LocationUtils';
import { useAppIsActive } from '#/core/device/useAppIsActive';
import { LiveOrderError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { deviceLocation } from '#/core/platform/device/location';
import { PositionErrorCode, type PositionFailure } from '#/core/platform/device/positionError';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import type { RestaurantDistance } from '#/screens/recents/checkIn/restaurantDistance';
import type { MappedLiveOrder } from '#/screens/recents/liveOrder/mapLiveOrder';

type Reading =
  { type: 'distance'; meters: number } | { type: 'error'; code: PositionFailure; message: string };

/** Metres between two reported positions, close to the restaurant and further away. */
const STEP = { near: 10, far: 100 };

/** Not logged: customers cause these themselves, by refusing or switching off the location. */
const expectedFailures: (PositionFailure | undefined)[] = [
  PositionErrorCode.permissionDenied,
  PositionErrorCode.unavailable,
];

/** The distance to an order's restaurant, followed only while the order's card is in front. */
export function useRestaurantDistance(liveOrder?: MappedLiveOrder): RestaurantDistance {
  const { isEnabled, highAccuracyRadiusInMeters } = useConfig().liveOrderRestaurantDistance;
  const { status } = usePreciseLocationPermission();
  const isFocused = useIsFocused();
  const isActive = useAppIsActive();
  const [reading, setReading] = useState<Reading>();

  const { latitude, longitude } = liveOrder?.restaurantLocation ?? {};
  const isDelivery = orderStatusPredicates.isDeliveryModeType(liveOrder?.order.modeType);
  const isMeant = isEnabled && Boolean(latitude && longitude) && !isDelivery;
  const isWatching = isMeant && status === 'granted' && isFocused && isActive;
  const isNear = reading?.type === 'distance' && reading.meters <= highAccuracyRadiusInMeters;

  useEffect(() => {
    if (!isWatching) return undefined;
    return deviceLocation.watchPosition({
      isPrecise: isNear,
      distance: isNear ? STEP.near : STEP.far,
      onPosition({ coords }) {
        const meters = LocationUtils.distance(coords, { latitude, longitude });
        if (meters >= 0) setReading({ type: 'distance', meters });
      },
      onError: ({ code, message }) => setReading({ type: 'error', code, message }),
    });
  }, [isWatching, isNear, latitude, longitude]);

  const { code, message } = reading?.type === 'error' ? reading : {};
  useEffect(() => {
    if (code === undefined || expectedFailures.includes(code)) return;
    logError(new Error(`${message}, code '${code}'`), LiveOrderError.GetUserLocationError);
  }, [code, message]);

  if (!isMeant) return null;
  if (status === 'not-granted') return 'no-permission';
  if (reading?.type === 'error') return null;
  return reading ? { distanceInMeters: reading.meters } : 'loading';
}
