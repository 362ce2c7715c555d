import type { ApolloClient } from '@apollo/client';
import { useMutation } from '@apollo/client/react';

import {
  checkoutCollectBasketMutation,
  validateCollectBasketMutation,
} from '#/basket/service/basketDocuments';
import type { BasketAnswer } from '#/basket/service/basketDocuments';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import {
  BasketValidationError,
  isRestaurantClosed,
  OrderError,
  OrderErrorCode,
} from '#/basket/service/OrderError';
import { isError } from '#/core/logging/errorMessage';
import type { Logger } from '#/core/logging/logger';

export type PlacedOrder = {
  webOrderNumber: string;
  /** What the customer pays, as the request had it. */
  amount: string;
};

export type BasketService = {
  /** Places the order; fails with an `OrderError` or a `BasketValidationError`. */
  checkoutCollectBasket: (input: CollectBasketInput) => Promise<PlacedOrder>;
  /** Fails with a `BasketValidationError` when the service refuses the basket. */
  validateCollectBasket: (input: CollectBasketInput) => Promise<void>;
  isCheckingOut: boolean;
  isValidating: boolean;
};

/** Has the back end check collect orders and take them. */
export function useBasketService(
  client: ApolloClient,
  logger: Logger,
  onRestaurantClosed: () => void,
): BasketService {
  // Nobody reads the answers a second time.
  const options = { client, fetchPolicy: 'no-cache' } as const;
  const [checkout, checkingOut] = useMutation(checkoutCollectBasketMutation, options);
  const [validate, validating] = useMutation(validateCollectBasketMutation, options);

  function refuse(answer: BasketAnswer): Error {
    const refusal = toRefusal(answer);
    if (isRestaurantClosed(refusal)) onRestaurantClosed();
    return refusal;
  }

  async function placeOrder(input: CollectBasketInput): Promise<PlacedOrder> {
    const { data } = await checkout({ variables: { input } });
    const { id, error, discounts } = data?.checkoutCollectBasket ?? {};
    if (!id && !error?.code) {
      throw new OrderError(OrderErrorCode.OrderCreationFailed, error?.message);
    }
    // An error means that there is no order, even beside an id.
    if (error || !id) throw refuse({ error, discounts });
    return { webOrderNumber: id, amount: input.payment.total };
  }

  return {
    async checkoutCollectBasket(input) {
      try {
        return await placeOrder(input);
      } catch (error) {
        logger.logError(error, 'BasketServiceCheckoutCollectBasketError');
        if (error instanceof OrderError || error instanceof BasketValidationError) throw error;
        const message = isError(error) ? error.message : undefined;
        throw new OrderError(OrderErrorCode.OrderCreationFailed, message);
      }
    },

    async validateCollectBasket(input) {
      try {
        const { data } = await validate({ variables: { input } });
        const answer = data?.validateCollectBasket;
        if (answer?.error) throw refuse(answer);
      } catch (error) {
        if (error instanceof BasketValidationError) logger.logMessage(error.message);
        else logger.logError(error, 'BasketServiceValidateCollectBasketError');
        throw error;
      }
    },

    isCheckingOut: checkingOut.loading,
    isValidating: validating.loading,
  };
}

/** Why the service refuses the basket. The answer lists the discounts that it accepts as well. */
function toRefusal({ error, discounts }: BasketAnswer): Error {
  const { code, message } = error ?? {};
  if (code !== 'DiscountsViolation') {
    return new BasketValidationError({ code, message: message ?? '', errors: [] });
  }

  const refused = discounts?.find(({ isValid }) => isValid === false) ?? discounts?.[0];
  if (!refused) return new Error(message || 'Discounts were refused without naming one');
  const translationKey = refused.translationKey ?? message ?? '';
  const { discountId, id, isValid } = refused;
  return new BasketValidationError({
    code,
    message: translationKey,
    errors: [{ discountId, id: id ?? undefined, isValid: isValid ?? undefined, translationKey }],
  });
}
