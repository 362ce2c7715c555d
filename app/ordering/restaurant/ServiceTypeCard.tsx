import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { serviceTypes } from '#/orderState/serviceTypes';
import { ServiceTypeBasketCard } from '#/ui-kit/restaurants/ServiceTypeBasketCard';

type Props = {
  changeLabel?: string;
  /** The choice is for the basket. */
  isBasket?: boolean;
};

/** How the order is handed over, whether that is open now, and the way to change it. */
export function ServiceTypeCard({ changeLabel, isBasket = false }: Props) {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { serviceType } = useOrderTypeAdapter();
  const { timeMessage, timeWarning, timespan } = useServiceTypeHours(serviceType);
  const known = serviceTypes.get(serviceType);

  function change() {
    trackEvent(events.changeService, { actionName: actions.serviceChange.change });
    trackEvent(events.changeCollectType);
    navigate(ScreenNames.serviceTypeSelect, { basket: isBasket });
  }

  return (
    <ServiceTypeBasketCard
      serviceName={known && localizeString(known.name)}
      icon={known?.icon}
      timeMessage={timeMessage}
      timeWarning={timeWarning}
      timespan={timespan}
      changeLabel={changeLabel}
      onChange={change}
    />
  );
}
