import { setStringAsync } from 'expo-clipboard';

/** Puts a text where the customer can paste it from; false when a browser refuses. */
export function copyText(text: string): Promise<boolean> {
  return setStringAsync(text);
}
