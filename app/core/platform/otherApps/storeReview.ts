import { requestReview } from 'expo-store-review';

/** Asks the store to show its review box; the store decides whether to show it. */
export function requestStoreReview(): Promise<void> {
  return requestReview();
}
