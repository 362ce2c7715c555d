import type { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

type Store = ReturnType<typeof useFindRestaurantStore.getState>;

/** What is known of when a delivery can come: only the service's own no means that it can't. */
export function getQuoteAvailability({
  deliveryQuote,
  getQuoteStatus,
  isQuoteRefused,
}: Pick<Store, 'deliveryQuote' | 'getQuoteStatus' | 'isQuoteRefused'>) {
  if (deliveryQuote) return 'known';
  if (getQuoteStatus === 'fetching') return 'asking';
  return isQuoteRefused ? 'refused' : 'unknown';
}
