import { basketSelectors } from '#/basket/basketSelectors';
import { getAvailableSubTotal, isSubTotalValid } from '#/basket/totals/basketTotals';
import { store } from '#/core/globalStore/store';
import { roundMoney } from '#/core/market/roundMoney';
import { localizeString } from '#/core/texts/localizeString';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { getOpeningType } from '#/restaurants/hours/openingHours';
import { getActiveRestaurantAvailability } from '#/restaurants/hours/serviceAvailability';

export type ValidationMessage = {
  /** Key of the message's text, without "basket." in front. */
  type: string;
  /** Stands in for a text that isn't there. */
  msg?: string;
  /** The least spend of an offer, for a message that isn't about the basket's own limits. */
  leastSpend?: number;
};

export type BasketValidity = {
  valid: boolean;
  errors: ValidationMessage[];
  warnings: ValidationMessage[];
  messages: ValidationMessage[];
};

/** Takes the phone's time. Returns undefined when the basket keeps to the rule. */
export type BasketValidator = (now: number) => Partial<BasketValidity> | undefined;

export type BasketPhase = 'basket' | 'checkout' | 'payment';

export const VALIDATION_MESSAGES = {
  DEFAULT: { type: 'DEFAULT', msg: 'There was a problem with the content of the basket' },
  TOO_MANY_OFFERS: {
    type: 'TOO_MANY_OFFERS',
    msg: 'You have more than one offer in your basket',
  },
  TOO_MANY_REWARDS: {
    type: 'TOO_MANY_REWARDS',
    msg: 'You have more than one reward in your basket',
  },
  INVALID_ITEMS: {
    type: 'INVALID_ITEMS',
    msg: 'Some items in your basket are not available. Please remove them to continue.',
  },
  LEVEL3_COMBINATION: {
    type: 'LEVEL3_COMBINATION',
    msg: 'You cannot combine a lvel 3 discount with a reward',
  },
  // For deliveries as well, despite the names of the types.
  MINIMUM_VALUE: {
    type: 'MINIMUM_COLLECT_VALUE',
    msg: 'The minimum order value has not been met',
  },
  MAXIMUM_VALUE: { type: 'MAXIMUM_COLLECT_VALUE', msg: 'The maximum order value has been met' },
  MISSING_SERVICE_TYPE: {
    type: 'MISSING_SERVICE_TYPE',
    msg: 'Service type must be seelcted to checkout',
  },
  SERVICE_TYPE_CLOSED: {
    type: 'SERVICE_TYPE_CLOSED',
    msg: 'You cannot checkout when the service type is closed',
  },
} as const satisfies Record<string, ValidationMessage>;

const failWith = (...errors: ValidationMessage[]) => ({ valid: false, errors });

/** How many offers, rewards and unavailable products the basket holds. */
export function getBasketItemTypeCounts() {
  const counts = { offer: 0, reward: 0, invalid: 0 };
  for (const { item, config } of basketSelectors.getBasketItems(store.getState())) {
    const quantity = config.quantity || 1;
    if (item.isOffer) counts.offer += quantity;
    if (item.isReward) counts.reward += quantity;
    if (item.isInvalid) counts.invalid += quantity;
  }
  return counts;
}

const isBasketEmpty = () => basketSelectors.getBasketItems(store.getState()).length === 0;

/** An empty basket needs no message. */
const validatorLength: BasketValidator = () => (isBasketEmpty() ? failWith() : undefined);

const validatorOffers: BasketValidator = () =>
  getBasketItemTypeCounts().offer > 1 ? failWith(VALIDATION_MESSAGES.TOO_MANY_OFFERS) : undefined;

const validatorRewards: BasketValidator = () =>
  getBasketItemTypeCounts().reward > 1 ? failWith(VALIDATION_MESSAGES.TOO_MANY_REWARDS) : undefined;

const validatorInvalid: BasketValidator = () =>
  getBasketItemTypeCounts().invalid > 0 ? failWith(VALIDATION_MESSAGES.INVALID_ITEMS) : undefined;

const validatorBasketValue: BasketValidator = () => {
  if (isBasketEmpty()) return undefined;
  const { min, max } = isSubTotalValid();
  if (min && max) return undefined;
  return failWith(
    ...(min ? [] : [VALIDATION_MESSAGES.MINIMUM_VALUE]),
    ...(max ? [] : [VALIDATION_MESSAGES.MAXIMUM_VALUE]),
  );
};

const validatorServiceType: BasketValidator = () =>
  getServiceTypeAdapter() ? undefined : failWith(VALIDATION_MESSAGES.MISSING_SERVICE_TYPE);

const validatorServiceTypeAvailable: BasketValidator = (now) => {
  const serviceType = getServiceTypeAdapter();
  if (!serviceType) return undefined;
  const { isOpen } = getActiveRestaurantAvailability(getOpeningType(serviceType), now);
  return isOpen ? undefined : failWith(VALIDATION_MESSAGES.SERVICE_TYPE_CLOSED);
};

const checkoutValidators = [validatorServiceType, validatorServiceTypeAvailable];

/** The rules of every phase, and those that a phase adds. */
export const validationConfig: Record<'default' | 'checkout' | 'payment', BasketValidator[]> = {
  default: [
    validatorLength,
    validatorOffers,
    validatorRewards,
    validatorInvalid,
    validatorBasketValue,
  ],
  checkout: checkoutValidators,
  payment: checkoutValidators,
};

function validatorMinSpendPromo({ value, message }: OfferValidation) {
  const leastSpend = roundMoney(Number(value));
  const isMissed = roundMoney(getAvailableSubTotal()) < leastSpend;
  return isMissed ? failWith({ type: message, leastSpend }) : undefined;
}

/** The rules that offers and rewards bring into the basket. */
function getBasketItemValidators(): BasketValidator[] {
  return basketSelectors
    .getBasketItems(store.getState())
    .flatMap(({ item }) => item.validations ?? [])
    .filter(({ type }) => type === 'minSpend')
    .map((validation) => () => validatorMinSpendPromo(validation));
}

function runValidators(validators: BasketValidator[], now: number): BasketValidity {
  const failures = validators.flatMap((validate) => {
    const result = validate(now);
    return result?.valid === false ? [result] : [];
  });
  return {
    valid: failures.length === 0,
    errors: failures.flatMap(({ errors = [] }) => errors),
    warnings: failures.flatMap(({ warnings = [] }) => warnings),
    messages: failures.flatMap(({ messages = [] }) => messages),
  };
}

/**
 * Whether the basket can go on to the next step, and what is wrong if not. Components ask
 * `useBasketValidity`.
 */
export function getBasketValidity(
  phase: BasketPhase,
  extraValidators: BasketValidator[] = [],
  now = Date.now(),
): BasketValidity {
  const validators = [
    ...validationConfig.default,
    ...(phase === 'basket' ? [] : validationConfig[phase]),
    ...extraValidators,
    ...getBasketItemValidators(),
  ];
  return runValidators(validators, now);
}

export function isBasketValid(phase: BasketPhase, extraValidators?: BasketValidator[]): boolean {
  return getBasketValidity(phase, extraValidators).valid;
}

/** The text of a validation message, with the limit that it tells of. */
export function getBasketMessage({ type, leastSpend }: ValidationMessage): string {
  const state = store.getState();
  const { min, max } = basketSelectors.getBasketLimits(state);
  const limit = leastSpend ?? (type === VALIDATION_MESSAGES.MAXIMUM_VALUE.type ? max : min);
  const amount = `${state.Basket.config.currency}${limit.toFixed(2)}`;
  return localizeString(`basket.${type}`, { amount });
}
