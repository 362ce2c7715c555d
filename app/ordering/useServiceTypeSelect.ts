import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useNow } from '#/core/device/useNow';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import type { ServiceTypeSelectParams } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { navigateToAggregator } from '#/ordering/serviceType/navigateToAggregator';
import {
  getDeliveryPartners,
  getOfferedServiceTypes,
} from '#/ordering/serviceType/offeredServiceTypes';
import { useOrderRestaurant } from '#/ordering/serviceType/useOrderRestaurant';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useOrderTypeAdapter } from '#/orderState/orderTypeInForce';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { ServiceType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';

type Inputs = ServiceTypeSelectParams & {
  /** Used in place of the restaurant that was chosen for collection. */
  restaurant?: MaybeRestaurant;
};

/** A restaurant's service types, the customer's choice, and where it leads. */
export function useServiceTypeSelect({
  basket,
  webordernumber,
  includeDelivery = false,
  fromMenu = false,
  fromHome,
  toBasket,
  restaurant: givenRestaurant,
}: Inputs) {
  const { isMobileOrderingAvailable, serviceTypesDisplayOrder } = useConfig();
  const { goBack } = useNavigation();
  const { basketScreen, basketScreenReplace, menuScreen, productScreen } = useTabOrderNavigate();
  const { checkItemValidity, getIsItemInMenu } = useItemValidator(productScreen);
  const { goToProduct, setGoToProduct } = useFindDeliveryAddressAndStore();
  const { serviceType, setOrderType } = useOrderTypeAdapter();
  const { setServiceType: setOrderServiceType } = useRecentOrders();
  const { restaurant: chosenRestaurant } = useRestaurantsAdapter();
  const order = useOrderRestaurant(webordernumber);
  const now = useNow(30_000);
  const hasLeft = useRef(false);

  const [initialServiceType] = useState(() => {
    if (basket) return serviceType;
    return webordernumber ? order.liveOrder?.serviceType || SERVICE_TYPE.TAKEAWAY : undefined;
  });
  const [choice, setSelectedServiceType] = useState<string | undefined>(initialServiceType);
  const [isError, setIsError] = useState(false);

  const restaurant = webordernumber ? order.restaurant : (givenRestaurant ?? chosenRestaurant);
  const judged = basket || webordernumber ? restaurant : undefined;
  const serviceTypes = judged
    ? getOfferedServiceTypes(judged, serviceTypesDisplayOrder, now)
    : null;
  const partners = judged && includeDelivery ? getDeliveryPartners(judged) : [];

  const partner = partners.find(({ key }) => key === choice);
  // What was chosen at another restaurant may not be offered here.
  const isOffered = serviceTypes?.some(({ key, available }) => available && key === choice);
  const selectedServiceType = partner || isOffered ? choice : undefined;
  const isNew = selectedServiceType !== undefined && selectedServiceType !== initialServiceType;

  const hasNone = serviceTypes?.[0] && serviceTypes.every(({ available }) => !available);
  const refId = restaurant?.refid;
  useEffect(() => {
    if (!hasNone) return;
    logError(new Error('no available service types'), RestaurantError.AbsentServiceType, { refId });
  }, [hasNone, refId]);

  function select(key: string) {
    setIsError(false);
    setSelectedServiceType(key);
  }

  /** Opens the product that was pressed on the home screen, else the menu. */
  function continueFromHome() {
    if (!goToProduct) return menuScreen();
    setGoToProduct(null);
    checkItemValidity(goToProduct, true);
    if (!getIsItemInMenu(goToProduct.posItemId)) goBack();
  }

  function onConfirm() {
    setIsError(!selectedServiceType);
    // A second press would go back once more.
    if (!selectedServiceType || hasLeft.current) return;
    hasLeft.current = true;

    if (partner) {
      navigateToAggregator(partner).catch(logError);
      return goBack();
    }
    // Sets the order mode as well, without which the service type may be refused.
    if (basket || toBasket) setOrderType(MODE_TYPE.COLLECT, selectedServiceType as ServiceType);
    if (toBasket) return basketScreen();
    if (webordernumber) setOrderServiceType(webordernumber, selectedServiceType);
    if (fromMenu) return basketScreenReplace();
    if (fromHome) return continueFromHome();
    goBack();
  }

  const confirmKey = isMobileOrderingAvailable
    ? 'serviceTypeSelect.confirm'
    : 'global.mobileOrderNotAvailable';

  return {
    /** Null until the restaurant is known, like `deliveryTypes`. */
    serviceTypes,
    deliveryTypes: judged ? partners : null,
    loading: !judged && !(webordernumber && order.hasFailed),
    error:
      webordernumber && order.hasFailed ? localizeString('orderDetail.loadingError') : undefined,
    restaurant,
    selectedServiceType,
    initialServiceType,
    isDeliveryOption: partner !== undefined,
    /** The customer has confirmed without a choice. */
    isError,
    button: {
      text: localizeString(partner?.buttonText ?? confirmKey),
      icon: partner ? ('launch' as const) : undefined,
      isActiveStyle: partner !== undefined,
      inactiveType: isNew ? ('primary' as const) : ('secondary' as const),
      onPress: partner || isMobileOrderingAvailable ? onConfirm : undefined,
    },
    selectServiceType: select,
    selectDeliveryType: select,
    setSelectedServiceType,
    onConfirm,
  };
}
