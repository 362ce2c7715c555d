import { createContext } from 'react';
import type { PropsWithChildren } from 'react';

import { useBasketService } from '#/basket/service/useBasketService';
import type { BasketService, PlacedOrder } from '#/basket/service/useBasketService';
import { useConfig } from '#/core/config/ConfigProvider';
import { useGraphQLClientInstanceWithCountryCode } from '#/core/graphql/graphQLClients';
import { logError, logger } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { useUpdateActiveRestaurant } from '#/orderState/useRestaurantsAdapter';

/** Outside the provider nothing is checked and no order is placed. */
export const BasketContext = createContext<{ basketService: BasketService }>({
  basketService: {
    checkoutCollectBasket: async () => ({}) as PlacedOrder,
    validateCollectBasket: async () => {},
    isCheckingOut: false,
    isValidating: false,
  },
});

/** Offers the service that checks collect orders and takes them. */
export function BasketProvider({ children }: PropsWithChildren) {
  const { basketEndpoint } = useConfig();
  const { user } = useUser();
  const client = useGraphQLClientInstanceWithCountryCode(basketEndpoint, user?.checkEmail);
  const updateActiveRestaurant = useUpdateActiveRestaurant();
  const readHoursAnew = () => void updateActiveRestaurant().catch(logError);
  const basketService = useBasketService(client, logger, readHoursAnew);
  return <BasketContext value={{ basketService }}>{children}</BasketContext>;
}
