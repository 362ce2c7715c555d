import { signedInMember } from '../checks';
import type { DiscountInstance, DiscountStatus, DiscountType } from '../data/discounts';
import { secondsIn } from '../data/dates';
import type { GraphQLService, ServiceRequest } from '../service';
import type { World } from '../world';

/** This card is refused when a member adds it, as if somebody else had it already. */
const TAKEN_CARD = 'DUPL0001';

type Rules = World['discountRules'];

/** The chain's discount rules, and the members' own discounts such as a staff card. */
export const discountsService: GraphQLService = {
  name: 'discounts',
  access: 'guest',
  schema: `
    scalar Any
    enum Country { GB IE }
    enum DiscountType { BLUELIGHT STAFF STUDENT DEFENCE CELEBRITY BUYXGETY SHIPPING }
    enum StatusType { ACTIVE INACTIVE REDEEMED EXPIRED }
    type Query {
      viewDiscountDetails(
        countryCode: Country!, discountType: DiscountType, status: StatusType
      ): DiscountDetails
    }
    type Mutation {
      addDiscountInstance(
        discountType: DiscountType!, discountId: String!, countryCode: Country!, surname: String
      ): AddAnswer
      deactivateDiscountInstance: DeactivateAnswer
    }
    type DiscountDetails {
      success: Boolean translationKey: String discountRules: [DiscountRule!]
      discountInstances: [DiscountInstance!]
    }
    type DiscountRule {
      id: String! name: String conditions: [Condition!] discountMode: String
      discountType: DiscountType expiryDate: Int startDate: Int countryCode: String
      createdDate: Any description: String market: String posItemId: String posPromoId: String
      productId: String status: StatusType subName: String usageLimit: Int
      usageLimitPerTransaction: Int useFrequency: String value: Float
    }
    type Condition {
      items: ConditionItems categories: ConditionCategories list: [Any!] operator: String
      type: String value: Float itemReplacements: [Replacement!] orderChannels: [String!]
      discountTypes: [DiscountType!]
    }
    type ConditionItems { primaryItems: [Any!] associatedItems: [Any!] }
    type ConditionCategories { associatedItemCategories: [Any!] primaryItemCategories: [Any!] }
    type Replacement { fullPriceItemId: String discountItemId: Any }
    type DiscountInstance {
      instanceCreatedDate: Any countryCode: String customerDiscountStatus: StatusType
      externalUserId: String discountType: DiscountType discountId: String surname: String
      hasCustomerUsedDiscountToday: Boolean discountDetails: InstanceDetails
    }
    type InstanceDetails {
      posPromoId: String posItemId: String productId: String name: String value: Float
    }
    type AddAnswer { success: Boolean translationKey: String discountInstance: DiscountInstance }
    type DeactivateAnswer {
      success: Boolean translationKey: String discountInstances: [DiscountInstance!]
    }
  `,
  resolvers: {
    viewDiscountDetails: ({ countryCode, discountType, status }, request) => {
      const isMeant = (type: DiscountType, state: DiscountStatus) =>
        (discountType ?? type) === type && (status ?? state) === state;
      const { discountRules } = request.world;
      return {
        success: true,
        discountRules: discountRules.filter(
          (rule) => rule.countryCode === countryCode && isMeant(rule.discountType, rule.status),
        ),
        discountInstances: instancesOf(request)
          .filter((each) => isMeant(each.discountType, each.customerDiscountStatus))
          .map((each) => withDetails(each, discountRules)),
      };
    },

    addDiscountInstance: (args, request) => {
      const { discountType, discountId, countryCode, surname } = Object(args);
      const externalUserId = signedInMember(request);
      const { world } = request;
      const isActive = instancesOf(request).some(
        (each) => each.discountId === discountId && each.customerDiscountStatus === 'ACTIVE',
      );
      if (discountId === TAKEN_CARD || isActive) return refused('discount.alreadyExists');
      if (!world.discountRules.some(({ id }) => id === discountType)) {
        return refused('discount.noMasterDiscount');
      }
      if (instancesOf(request).some((each) => each.customerDiscountStatus === 'ACTIVE')) {
        return refused('discount.multipleNotAllowed');
      }
      const added: DiscountInstance = {
        instanceCreatedDate: secondsIn(0),
        countryCode,
        customerDiscountStatus: 'ACTIVE',
        externalUserId,
        discountType,
        discountId,
        surname,
        hasCustomerUsedDiscountToday: false,
      };
      world.discountInstances.push(added);
      return { success: true, discountInstance: withDetails(added, world.discountRules) };
    },

    deactivateDiscountInstance: (_, request) => {
      signedInMember(request);
      const active = instancesOf(request).filter(
        ({ customerDiscountStatus }) => customerDiscountStatus === 'ACTIVE',
      );
      if (active.length === 0) return refused('discount.notActive');
      for (const instance of active) instance.customerDiscountStatus = 'INACTIVE';
      return { success: true, discountInstances: active };
    },
  },
};

function refused(translationKey: string) {
  return { success: false, translationKey };
}

function instancesOf({ world, memberId }: ServiceRequest): DiscountInstance[] {
  return world.discountInstances.filter(({ externalUserId }) => externalUserId === memberId);
}

/** An instance with the part of its rule that the till needs. */
function withDetails(instance: DiscountInstance, rules: Rules) {
  return { ...instance, discountDetails: rules.find(({ id }) => id === instance.discountType) };
}
