import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type {
  Country,
  DiscountInstance,
  DiscountRule,
  DiscountType,
  StatusType,
} from '#/discounts/discountTypes';

/** `translationKey` says why the service refused. */
export type ServiceAnswer = { success?: boolean | null; translationKey?: string | null };

export type DiscountDetailsData = {
  viewDiscountDetails?:
    | (ServiceAnswer & {
        discountRules?: DiscountRule[] | null;
        discountInstances?: DiscountInstance[] | null;
      })
    | null;
};

export type DiscountDetailsVariables = {
  countryCode: Country;
  discountType?: DiscountType;
  status: StatusType;
};

export type NewDiscountInstance = {
  discountType: DiscountType;
  /** The number on the member's card. */
  discountId: string;
  countryCode: Country;
  surname?: string;
};

const instanceFields = `
  instanceCreatedDate countryCode customerDiscountStatus externalUserId discountType discountId
  surname
`;

export const viewDiscountDetailsQuery: TypedDocumentNode<
  DiscountDetailsData,
  DiscountDetailsVariables
> = gql`
  query viewDiscountDetails(
    $countryCode: Country!
    $discountType: DiscountType
    $status: StatusType
  ) {
    viewDiscountDetails(countryCode: $countryCode, discountType: $discountType, status: $status) {
      success
      translationKey
      discountRules {
        id
        name
        conditions {
          items { primaryItems associatedItems }
          categories { associatedItemCategories primaryItemCategories }
          list
          operator
          type
          value
          itemReplacements { fullPriceItemId discountItemId }
          orderChannels
          discountTypes
        }
        discountMode
        discountType
        expiryDate
        countryCode
        createdDate
        description
        market
        posItemId
        posPromoId
        productId
        startDate
        status
        subName
        usageLimit
        usageLimitPerTransaction
        useFrequency
        value
      }
      discountInstances { ${instanceFields} hasCustomerUsedDiscountToday }
    }
  }
`;

export const addDiscountInstanceMutation: TypedDocumentNode<
  { addDiscountInstance?: (ServiceAnswer & { discountInstance?: DiscountInstance | null }) | null },
  NewDiscountInstance
> = gql`
  mutation addDiscountInstance(
    $discountType: DiscountType!
    $discountId: String!
    $countryCode: Country!
    $surname: String
  ) {
    addDiscountInstance(
      discountType: $discountType
      discountId: $discountId
      countryCode: $countryCode
      surname: $surname
    ) {
      success
      translationKey
      discountInstance {
        ${instanceFields}
        discountDetails { posPromoId posItemId productId name value }
      }
    }
  }
`;

export const deactivateDiscountInstanceMutation: TypedDocumentNode<{
  deactivateDiscountInstance?:
    (ServiceAnswer & { discountInstances?: DiscountInstance[] | null }) | null;
}> = gql`
  mutation deactivateDiscountInstance {
    deactivateDiscountInstance {
      success
      translationKey
      discountInstances { ${instanceFields} }
    }
  }
`;
