import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import {
  configureQuoteRequests,
  getQuote,
  refetchOnExpiry,
  replaceQuote,
} from '#/restaurants/deliveryQuote/quoteRequests';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';

/** The quote of the delivery order, and what asks for one. */
export function useDeliveryQuote() {
  const client = useVexaDeliveryGraphQLClient();
  const settings = useConfig().vexaDeliveryFees?.deliveryQuote;
  const deliveryQuote = useFindRestaurantStore((store) => store.deliveryQuote);
  const getQuoteStatus = useFindRestaurantStore((store) => store.getQuoteStatus);

  useEffect(() => {
    configureQuoteRequests({
      client,
      maxRetries: convertSettingToNumber(settings?.maxRetries, 2),
      retryDelay: convertSettingToNumber(settings?.retryDelay, 30),
      refetchBuffer: convertSettingToNumber(settings?.refetchBuffer, 60),
    });
  }, [client, settings]);

  return { deliveryQuote, getQuoteStatus, getQuote, replaceQuote, refetchOnExpiry };
}
