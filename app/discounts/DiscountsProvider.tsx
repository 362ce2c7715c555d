import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { AuthTokenType } from '#/core/graphql/authTokens';
import { useGraphQLClientInstance } from '#/core/graphql/graphQLClients';
import { logger } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { useDiscountService } from '#/discounts/useDiscountService';
import type { DiscountService } from '#/discounts/useDiscountService';

/** Empty outside the provider: whoever asks there finds no field at all. */
export const DiscountsContext = createContext({} as DiscountService);

export const useDiscounts = () => useContext(DiscountsContext);

/** Offers the discount rules and the member's discounts. */
export function DiscountsProvider({ children }: PropsWithChildren) {
  const { discountsEndpoint, enableBuyXGetYPromotions, enableShippingPromotions } = useConfig();
  const { user } = useUser();
  const isRestored = useIsRestored();
  const isSignedIn = Boolean(user);

  const client = useGraphQLClientInstance(
    discountsEndpoint,
    isSignedIn,
    undefined,
    isSignedIn ? AuthTokenType.User : AuthTokenType.Guest,
  );
  const service = useDiscountService(
    client,
    {
      enableBuyXGetYPromotions,
      enableShippingPromotions,
      // The member comes with the restored session.
      isAvailable: isRestored,
    },
    logger,
  );
  return <DiscountsContext value={service}>{children}</DiscountsContext>;
}
