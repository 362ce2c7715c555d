import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { logError } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import type { ServiceTypeSelectParams } from '#/navigation/routeParams';
import { getAggregatorOptions } from '#/ordering/serviceType/aggregatorOptions';
import { navigateToAggregator } from '#/ordering/serviceType/navigateToAggregator';
import { useNextStep } from '#/ordering/serviceType/useNextStep';
import { useOfferedServiceTypes } from '#/ordering/serviceType/useOfferedServiceTypes';
import { useOrderRestaurant } from '#/ordering/serviceType/useOrderRestaurant';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { ServiceType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

/** A restaurant's service types, and the customer's choice for the basket or a live order. */
export function useServiceTypeSelect(params: ServiceTypeSelectParams) {
  const { basket, webordernumber, includeDelivery } = params;
  const { isMobileOrderingAvailable } = useConfig();
  const { goBack } = useNavigation();
  const goOn = useNextStep(params);
  const { serviceType, setOrderType } = useOrderTypeAdapter();
  const { setServiceType: setOrderServiceType } = useRecentOrders();
  const { restaurant: chosenRestaurant } = useRestaurantsAdapter();
  const order = useOrderRestaurant(webordernumber);
  const hasLeft = useRef(false);

  const [initialServiceType] = useState(() => {
    if (basket) return serviceType;
    return webordernumber ? order.liveOrder?.serviceType || SERVICE_TYPE.TAKEAWAY : undefined;
  });
  const [choice, setSelectedServiceType] = useState<string | undefined>(initialServiceType);
  const [isError, setIsError] = useState(false);

  const restaurant = webordernumber ? order.restaurant : chosenRestaurant;
  const judged = basket || webordernumber ? restaurant : undefined;
  const serviceTypes = useOfferedServiceTypes(judged);
  const aggregators = judged && includeDelivery ? getAggregatorOptions(judged) : [];

  const aggregator = aggregators.find(({ key }) => key === choice);
  // What was chosen at another restaurant may not be offered here.
  const isOffered = serviceTypes?.some(({ key, available }) => available && key === choice);
  const selectedServiceType = aggregator || isOffered ? choice : undefined;
  const isNew = selectedServiceType !== undefined && selectedServiceType !== initialServiceType;

  function select(key: string) {
    setIsError(false);
    setSelectedServiceType(key);
  }

  function onConfirm() {
    setIsError(!selectedServiceType);
    // A second press would go back once more.
    if (!selectedServiceType || hasLeft.current) return;
    hasLeft.current = true;

    if (aggregator) {
      navigateToAggregator(aggregator).catch(logError);
      return goBack();
    }
    // Sets the order mode as well, without which the service type may be refused.
    if (basket) setOrderType(MODE_TYPE.COLLECT, selectedServiceType as ServiceType);
    if (webordernumber) setOrderServiceType(webordernumber, selectedServiceType);
    goOn();
  }

  const confirmKey = isMobileOrderingAvailable
    ? 'serviceTypeSelect.confirm'
    : 'global.mobileOrderNotAvailable';

  return {
    /** Null until the restaurant is known, like `deliveryTypes`. */
    serviceTypes,
    deliveryTypes: judged ? aggregators : null,
    loading: !judged && !(webordernumber && order.hasFailed),
    error:
      webordernumber && order.hasFailed ? localizeString('orderDetail.loadingError') : undefined,
    restaurant,
    selectedServiceType,
    initialServiceType,
    isDeliveryOption: aggregator !== undefined,
    /** The customer has confirmed without a choice. */
    isError,
    button: {
      text: localizeString(aggregator?.buttonText ?? confirmKey),
      icon: aggregator ? ('launch' as const) : undefined,
      isActiveStyle: aggregator !== undefined,
      inactiveType: isNew ? ('primary' as const) : ('secondary' as const),
      onPress: aggregator || isMobileOrderingAvailable ? onConfirm : undefined,
    },
    selectServiceType: select,
    selectDeliveryType: select,
    setSelectedServiceType,
    onConfirm,
  };
}
