import { setStringAsync } from 'expo-clipboard';

/** Copies a text; false when a browser refuses. */
export function copyText(text: string): Promise<boolean> {
  return setStringAsync(text);
}
