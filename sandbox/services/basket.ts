import { openingTimeNow } from '../openingTimes';
import { placeOrder, type SentItem } from '../placeOrder';
import type { GraphQLService, ServiceRequest } from '../service';
import type { World } from '../world';

/** This card passes when a member adds it, and is refused with every basket. */
const USED_CARD = 'USED0001';

/** `CollectBasketInput` of the schema, which has checked it before it arrives here. */
export type CollectBasket = {
  refid: string;
  customer: { email: string; phone?: string };
  payment: { total: string; method: string; discountedPrice?: string };
  modeType: string;
  serviceType?: string;
  items: SentItem[];
  discounts?: { id: string; discountId: string }[];
};

/** The opening hours that each service type goes by. */
const openingTypes: Record<string, string> = {
  TakeAway: 'Collect',
  DineIn: 'Standard',
  TableService: 'Standard',
  Drivethru: 'Drivethru',
  Kerbside: 'Takeaway',
  Delivery: 'Delivery',
};

/** Checks baskets that are to be collected, and takes them as orders. */
export const basketService: GraphQLService = {
  name: 'basket',
  access: 'member',
  schema: `
    scalar Any
    type Query { ok: Boolean }
    type Mutation {
      checkoutCollectBasket(input: CollectBasketInput!): BasketAnswer
      validateCollectBasket(input: CollectBasketInput!): BasketAnswer
    }
    type BasketAnswer { id: String error: BasketError discounts: [DiscountResult!] }
    type BasketError { code: String message: String }
    type DiscountResult { discountId: String id: String isValid: Boolean translationKey: String }
    input CollectBasketInput {
      refid: String! customer: CustomerInput! payment: PaymentInput!
      modeType: String! serviceType: String items: [ItemInput!]!
      origin: String originVersion: String originDeviceId: String originOS: String
      discounts: [DiscountRef!]
    }
    input CustomerInput {
      firstName: String! lastName: String! phone: String email: String! externalUserId: String!
      notes: String
    }
    input PaymentInput {
      subTotal: String! total: String! method: String! discountedPrice: String
    }
    input DiscountRef { id: String! discountId: String! }
    input ItemInput {
      type: String name: String isOffer: Boolean isReward: Boolean
      posItemId: Any! posPromoId: Any parentId: Any price: Any! quantity: Int!
      modifiers: [ModifierInput!] components: [ComponentInput!]
      level: Int productId: Any categoryId: Any addons: Any
    }
    input ModifierInput { posItemId: Any price: Any quantity: Int name: String }
    input ComponentInput { name: String posItemId: Any price: Any modifiers: [ModifierInput!] }
  `,
  resolvers: {
    ok: () => true,
    validateCollectBasket: ({ input }, request) => checkBasket(Object(input), request),
    checkoutCollectBasket: ({ input }, request) => orderBasket(Object(input), request),
  },
};

/** Takes a basket that passes as an order, which waits for its payment. */
export function orderBasket(basket: CollectBasket, request: ServiceRequest) {
  const answer = checkBasket(basket, request);
  if (answer.error) return { ...answer, id: null };

  const { world, memberId = '' } = request;
  const { customer, items, serviceType = 'TakeAway', ...rest } = basket;
  const { webordernumber: id } = placeOrder(world, {
    ...rest,
    serviceType,
    customer: { ...customer, externalUserId: memberId, address: null },
    items: items.filter((item) => !isDiscountLine(item, world)),
  });
  return { ...answer, id };
}

/** A member's discount comes as a line of its own, which names the product id of its rule. */
function isDiscountLine({ posItemId }: SentItem, { discountRules }: World): boolean {
  return discountRules.some(({ productId }) => productId === String(posItemId));
}

function checkBasket(basket: CollectBasket, { world, memberId }: ServiceRequest) {
  const discounts = (basket.discounts ?? []).map(({ id, discountId }) => {
    const translationKey = problemWithDiscount(world, memberId, discountId);
    return { id, discountId, isValid: translationKey === null, translationKey };
  });
  if (discounts.some(({ isValid }) => !isValid)) {
    return { error: { code: 'DiscountsViolation', message: 'Discounts refused' }, discounts };
  }
  if (!isOpenFor(basket, world)) {
    return { error: { code: 'RestaurantClosed', message: 'basket.closed' }, discounts: [] };
  }
  return { error: null, discounts: [] };
}

/** Key of the text that says why a discount is refused. Promotions come under their rule's id. */
function problemWithDiscount(world: World, memberId: string | undefined, discountId: string) {
  if (discountId === USED_CARD) return 'discount.usageLimitReaches';
  const isKnown =
    world.discountRules.some(({ id }) => id === discountId) ||
    world.discountInstances.some(
      (each) =>
        each.discountId === discountId &&
        each.externalUserId === memberId &&
        each.customerDiscountStatus === 'ACTIVE',
    );
  return isKnown ? null : 'discount.notValid';
}

export function isOpenFor(
  { refid, serviceType = 'TakeAway' }: Pick<CollectBasket, 'refid' | 'serviceType'>,
  world: World,
): boolean {
  const restaurant = world.restaurants.find((each) => each.refid === refid);
  const hours = restaurant?.hours.find(({ type }) => type === openingTypes[serviceType]);
  if (!restaurant || !hours || restaurant.status !== 'available') return false;
  return openingTimeNow(hours, restaurant.countryCode).isOpen;
}
