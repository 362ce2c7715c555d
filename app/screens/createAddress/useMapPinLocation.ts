import { useRef, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { LocationUtils } from '#/core/device/LocationUtils';
import type { MapHandle, MapPoint } from '#/core/platform/map/mapTypes';
import { useAddressName } from '#/ordering/addresses/useAddressName';

const { confirmUserLocation, movedPinToFar } = actions.mapPinAddressActions;

/** The pin and the name of a new address. The pin has to stay near the place first found. */
export function useMapPinLocation(location: MapPoint) {
  const { vexaDeliveryDistanceLimit } = useConfig();
  const { trackButtonClick, trackEvent } = useEventTracker();
  const map = useRef<MapHandle>(null);
  // A confirmed pin becomes `location`, but the limit still counts from the place first found.
  const [found] = useState(location);
  const [showModal, setShowModal] = useState(false);
  const { name: addressName, setText: setAddressName, errorText: nameError } = useAddressName();

  /** Whether a pin may stand there; warns the customer when not. */
  function accept(pin: MapPoint): boolean {
    const isNear = LocationUtils.distance(found, pin) <= vexaDeliveryDistanceLimit;
    if (!isNear && !showModal) {
      setShowModal(true);
      trackEvent(events.errorPopup, { form_error_message: movedPinToFar });
    }
    return isNear;
  }

  /** The pinned place; undefined if the pin or the name isn't valid. */
  async function onConfirmLocation(): Promise<MapPoint | undefined> {
    trackButtonClick(confirmUserLocation);
    if (addressName === undefined) return undefined;
    // Asks the map now, as it may still be moving. Without a map, the place found has to do.
    const pin = (await map.current?.getCenter()) ?? found;
    return accept(pin) ? pin : undefined;
  }

  return {
    map,
    found,
    onRegionChange: accept,
    onConfirmLocation,
    /** Undefined while the name isn't valid. */
    addressName,
    setAddressName,
    nameError,
    showModal,
    closeModal: () => setShowModal(false),
  };
}
