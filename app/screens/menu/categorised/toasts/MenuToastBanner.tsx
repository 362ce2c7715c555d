import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError } from '#/core/logging/logger';
import { openAppSettings } from '#/core/platform/otherApps/appSettings';
import { ScreenNames } from '#/core/ScreenNames';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import type { MenuToast, ToastId } from '#/screens/menu/categorised/toasts/menuToasts';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';

type Props = {
  toast: MenuToast;
  onCancel: () => void;
  /** Called when the customer may have changed the permission for the location. */
  onLocationSettled: () => void;
};

/** A notice above the menu, with its way on. */
export function MenuToastBanner({ toast, onCancel, onLocationSettled }: Props) {
  const { id, type, message, linkText, cancellable } = toast;
  const { trackEvent } = useEventTracker();
  const { navigate } = useNavigation();
  const { deliveryAddress, findRestaurant } = useTabOrderNavigate();

  const chooseAddress = () => deliveryAddress({});
  const chooseRestaurant = () => findRestaurant();
  const waysOn: Partial<Record<ToastId, () => void>> = {
    DELIVERY_FEES: () =>
      navigate(ScreenNames.toolTipModal, {
        tooltipType: 'MENU',
        legacyPressedEvent: events.feesTooltip,
      }),
    DELIVERY_ADDRESS_MISSING: chooseAddress,
    DELIVERY_ADDRESS_TOO_FAR_AWAY: chooseAddress,
    COLLECT_NOT_CLOSEST_STORE: chooseRestaurant,
    COLLECT_ADDRESS_TOO_FAR_AWAY: chooseRestaurant,
    LOCATION_PERMISSIONS_NOT_GRANTED: () =>
      void openAppSettings().then(onLocationSettled).catch(logError),
  };

  function followLink() {
    trackEvent(events.linkClicked, { link_name: 'toastLink', toast_id: id });
    waysOn[id]?.();
  }

  return (
    <ToastMessage
      type={type}
      text={message}
      linkText={linkText}
      onLinkPress={followLink}
      ctaIcon={cancellable ? 'modalSmallClose' : undefined}
      ctaIconColor="black"
      iconSize={12}
      onCtaIconPress={onCancel}
    />
  );
}
