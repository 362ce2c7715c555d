import { createAddresses, createPlaces } from './data/addresses';
import { createContentCards } from './data/contentCards';
import type { Message } from './data/inbox';
import { createDeliveries, type GivenQuote } from './data/deliveries';
import { createDiscountInstances, createDiscountRules } from './data/discounts';
import { createExperiments } from './data/experiments';
import { createCards, createMembers, createSavedAddresses } from './data/members';
import { createMenus } from './data/menus';
import { createOrders } from './data/orders';
import type { PaymentSession, Reservation } from './data/payments';
import { createFeatures, createSettings } from './data/remoteConfig';
import { createDeliveryTerms, createRestaurants } from './data/restaurants';
import { createInvites, createRewards } from './data/rewards';
import { createTranslations } from './data/translations';
import { createUpsells } from './data/upsells';
import type { PhoneCheck } from './services/authorizer';

/** Everything the sandbox knows; a restart or a reset begins afresh. */
export type World = ReturnType<typeof createWorld>;

/** A fresh sample world; dated records count from now. */
export function createWorld() {
  const restaurants = createRestaurants();
  const orders = createOrders();
  // Some records hold constants of their files: the clone keeps changes out of the next world.
  const records = structuredClone({
    /** How far the services' clock is ahead of this machine's. */
    minutesAhead: 0,
    settings: createSettings(),
    features: createFeatures(),
    translations: createTranslations(),
    experiments: createExperiments(),
    restaurants,
    deliveryTerms: createDeliveryTerms(),
    upsells: createUpsells(),
    addresses: createAddresses(),
    places: createPlaces(),
    members: createMembers(),
    nextMemberNumber: 1101,
    nextQrCodeNumber: 1,
    /** What was sent to customers, newest first. */
    inbox: [] as Message[],
    /** By phone number. */
    phoneChecks: {} as Record<string, PhoneCheck>,
    /** Who has told an app their name through Apple, which happens once. */
    knownToApple: [] as string[],
    savedAddresses: createSavedAddresses(),
    cards: createCards(),
    /** By reference. */
    paymentSessions: {} as Record<string, PaymentSession>,
    /** What the bank has reserved, oldest first. */
    payments: [] as Reservation[],
    orders,
    /** Numbers of those that stay as they are while time passes: samples, or moved by hand. */
    heldOrders: orders
      .filter(({ serviceType }) => ['Delivery', 'Drivethru'].includes(serviceType))
      .map(({ webordernumber }) => webordernumber),
    nextOrderNumber: 100235,
    /** By id. */
    quotes: {} as Record<string, GivenQuote>,
    /** By web order number. */
    deliveries: createDeliveries(),
    discountRules: createDiscountRules(),
    discountInstances: createDiscountInstances(),
    rewards: createRewards(),
    invites: createInvites(),
    contentCards: createContentCards(),
    nextWinNumber: 9001,
    /** What opens the branded game's page. */
    gameTokens: [] as string[],
  });
  return { ...records, menus: createMenus(restaurants.map(({ refid }) => refid)) };
}
