import type { ApolloClient } from '@apollo/client';

import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { beginQuoteRequest } from '#/restaurants/addresses/addressRequests';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import { NO_TIMER } from '#/restaurants/addresses/slices/quoteSlice';
import { timeLeft } from '#/restaurants/deliveryQuote/timeLeft';
import { searchRestaurants } from '#/restaurants/deliveryService/vexaDeliveryService';
import { readRestaurants } from '#/restaurants/readRestaurants';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

// The quote belongs to the order, as the screen that asks for it closes at once. So the whole app
// has one request, one retry or one renewal at a time.

type QuoteRequestConfig = {
  client: ApolloClient;
  maxRetries: number;
  /** Seconds, like `refetchBuffer`. */
  retryDelay: number;
  refetchBuffer: number;
};

type QuoteRequest = {
  refid: string;
  address: { city?: string; line1?: string; line2?: string; postcode?: string };
  /** The active quote is for the same delivery, and holds until there is another one. */
  isRenewal: boolean;
};

const { getState: readStore, setState: updateStore } = useFindRestaurantStore;

/** The longest that a timer can wait: with more, it fires at once. */
const LONGEST_WAIT = 2 ** 31 - 1;

let config: QuoteRequestConfig;
/** The delivery that the active quote is for; unknown when it came with a search. */
let lastDelivery: string | undefined;
/** Whether the next request renews a quote that is about to run out. */
let isExpiring = false;

/** Sets what all requests use from now on, also renewals: the member may have changed by then. */
export function configureQuoteRequests(newest: QuoteRequestConfig) {
  config = newest;
}

/** Drops the request on its way and the waiting timer, and begins a new request. */
function beginAnew() {
  clearTimeout(readStore().fetchQuoteTimeoutId);
  return beginQuoteRequest();
}

function runIn(seconds: number, step: () => void) {
  const run = () => {
    updateStore({ fetchQuoteTimeoutId: NO_TIMER });
    step();
  };
  updateStore({ fetchQuoteTimeoutId: setTimeout(run, Math.min(seconds * 1000, LONGEST_WAIT)) });
}

function dropWhenOver(quote: DeliveryQuote) {
  const left = timeLeft(quote);
  // A new quote that seems to be over already means that the phone's clock is ahead.
  if (!(left > 0)) return;
  setTimeout(
    () => {
      if (readStore().deliveryQuote?.id === quote.id) updateStore({ deliveryQuote: null });
    },
    Math.min(left, LONGEST_WAIT),
  );
}

function renewInTime(quote: DeliveryQuote, renew: () => void, isRenewed: boolean) {
  const { retryDelay, refetchBuffer } = config;
  const delay = Math.trunc(timeLeft(quote) / 1000) - refetchBuffer;
  const isDue = !(delay > 0);
  dropWhenOver(quote);
  // Where each quote is due as soon as it comes, requests would follow each other without a pause.
  runIn(isDue ? (isRenewed ? retryDelay : 0) : delay, renew);
}

async function findRestaurant({ refid, address }: QuoteRequest) {
  // Read as late as this, since the customer may have moved the pin.
  const { latitude, longitude } = getOrderDestination().position;
  const { data, error } = await config.client.query({
    ...uncachedQuery,
    query: searchRestaurants,
    variables: {
      search: {
        address: { ...address, countryCode: 'GB' },
        location: { lat: latitude, lon: longitude },
        refid,
      },
    },
  });
  if (error) logError(error, VEXADeliveryError.GetQuoteRequestFail, { refId: refid });
  return { restaurant: readRestaurants(data?.searchRestaurants).at(0), isAnswered: !error };
}

/** Resolves with whether the service has answered, and nobody has asked for another quote since. */
async function send(request: QuoteRequest, retries = 0): Promise<boolean> {
  const isNewest = beginAnew();
  updateStore({ getQuoteStatus: 'fetching' });
  const { restaurant, isAnswered } = await findRestaurant(request);
  if (!isNewest()) return false;

  const quote = restaurant?.deliveryQuote?.success;
  updateStore({ isQuoteRefused: restaurant !== undefined && !quote });
  if (quote) {
    // Takes the restaurant's record as well, as only this service knows who delivers for it.
    updateStore({ getQuoteStatus: 'fetched', deliveryQuote: quote, selectedStore: restaurant });
    renewInTime(quote, () => void send({ ...request, isRenewal: true }), request.isRenewal);
  } else if (retries < config.maxRetries) {
    updateStore({ getQuoteStatus: 'retrying' });
    runIn(config.retryDelay, () => void send(request, retries + 1));
  } else {
    const { deliveryQuote } = readStore();
    const holds = deliveryQuote && timeLeft(deliveryQuote) > 0;
    updateStore({ getQuoteStatus: 'failed', deliveryQuote: holds ? deliveryQuote : null });
  }
  return isAnswered;
}

/**
 * Asks for the quote of a delivery, in place of any request before, and renews it in time. The
 * active quote only stays when it is for the same delivery. Resolves with whether the service has
 * answered at once.
 */
export async function getQuote(
  restaurant: Pick<RestaurantRecord, 'refid'> | null | undefined,
  address: CustomerAddress | null | undefined,
): Promise<boolean> {
  if (!restaurant || !address) return false;

  const { posttown, addressline1, addressline2, postcode } = address;
  const delivery = {
    refid: restaurant.refid,
    address: { city: posttown, line1: addressline1, line2: addressline2, postcode },
  };
  const key = JSON.stringify(delivery);
  const isRenewal = isExpiring || (key === lastDelivery && readStore().deliveryQuote !== null);
  lastDelivery = key;
  if (!isRenewal) updateStore({ deliveryQuote: null, isQuoteRefused: false });
  return send({ ...delivery, isRenewal });
}

/** Runs a step whose request renews the active quote, which holds until there is another one. */
function asRenewal<Result>(step: () => Result): Result {
  isExpiring = true;
  try {
    return step();
  } finally {
    isExpiring = false;
  }
}

/**
 * Asks for another quote for the delivery, as the service may not accept the active one any more.
 * That one stays only if nobody answers.
 */
export async function replaceQuote(...delivery: Parameters<typeof getQuote>) {
  const old = readStore().deliveryQuote;
  const isAnswered = await asRenewal(() => getQuote(...delivery));
  if (isAnswered && readStore().deliveryQuote?.id === old?.id) updateStore({ deliveryQuote: null });
}

/** Makes a quote the active one, and runs the step shortly before it runs out. */
export function refetchOnExpiry(quote: DeliveryQuote, onExpiry: () => unknown) {
  beginAnew();
  lastDelivery = undefined;
  updateStore({ getQuoteStatus: 'fetched', deliveryQuote: quote });
  renewInTime(quote, () => asRenewal(onExpiry), false);
}
