import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';

/** How the service judged one discount or promotion of the basket. */
type DiscountAnswer = {
  discountId: string;
  id?: string | null;
  isValid?: boolean | null;
  /** Key of the text that says why it is refused. */
  translationKey?: string | null;
};

export type BasketAnswer = {
  error?: { code?: string | null; message?: string | null } | null;
  discounts?: DiscountAnswer[] | null;
};

type Variables = { input: CollectBasketInput };

export const checkoutCollectBasketMutation: TypedDocumentNode<
  { checkoutCollectBasket?: (BasketAnswer & { id?: string | null }) | null },
  Variables
> = gql`
  mutation checkoutCollectBasket($input: CollectBasketInput!) {
    checkoutCollectBasket(input: $input) {
      id
      error {
        code
        message
      }
      discounts {
        discountId
        isValid
        translationKey
      }
    }
  }
`;

export const validateCollectBasketMutation: TypedDocumentNode<
  { validateCollectBasket?: BasketAnswer | null },
  Variables
> = gql`
  mutation validateCollectBasket($input: CollectBasketInput!) {
    validateCollectBasket(input: $input) {
      error {
        code
        message
      }
      discounts {
        discountId
        id
        isValid
        translationKey
      }
    }
  }
`;
