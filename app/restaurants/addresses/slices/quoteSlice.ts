import { timeLeft } from '#/restaurants/deliveryQuote/timeLeft';
import type { DeliveryQuote } from '#/restaurants/restaurantTypes';

/** "null", as a text, until a quote was asked for. */
type QuoteStatus = 'null' | 'fetching' | 'fetched' | 'retrying' | 'failed';

type TimerId = ReturnType<typeof setTimeout> | number;

export const NO_TIMER = -1;

type QuoteFields = {
  getQuoteStatus: QuoteStatus;
  deliveryQuote: DeliveryQuote | null;
  /** The delivery service has said that it can't deliver now. */
  isQuoteRefused: boolean;
  /** Timer of the next quote request: a retry, or the renewal of this quote. */
  fetchQuoteTimeoutId: TimerId;
};

export type QuoteSlice = QuoteFields & {
  setGetQuoteStatus: (status: QuoteStatus) => void;
  setDeliveryQuote: (quote: DeliveryQuote | null) => void;
  setFetchQuoteTimeoutId: (id: TimerId) => void;
};

/** How the quote stands once nobody asks for it any more. */
export const toIdleQuoteStatus = (status: QuoteStatus): QuoteStatus =>
  status === 'fetching' || status === 'retrying' ? 'null' : status;

/** The quote after a restart: one that has run out meanwhile is gone. */
export function quoteAfterRestart({
  deliveryQuote,
  getQuoteStatus,
}: QuoteFields): Pick<QuoteFields, 'deliveryQuote' | 'getQuoteStatus'> {
  const isOver = deliveryQuote && !(timeLeft(deliveryQuote) > 0);
  if (isOver) return { deliveryQuote: null, getQuoteStatus: 'null' };
  return { deliveryQuote, getQuoteStatus: toIdleQuoteStatus(getQuoteStatus) };
}

/** What the delivery costs and how long it takes, and the request for it. */
export const createQuoteSlice = (set: (changes: Partial<QuoteFields>) => void): QuoteSlice => ({
  getQuoteStatus: 'null',
  deliveryQuote: null,
  isQuoteRefused: false,
  fetchQuoteTimeoutId: NO_TIMER,

  setGetQuoteStatus: (getQuoteStatus) => set({ getQuoteStatus }),
  setDeliveryQuote: (deliveryQuote) => set({ deliveryQuote }),
  setFetchQuoteTimeoutId: (fetchQuoteTimeoutId) => set({ fetchQuoteTimeoutId }),
});
