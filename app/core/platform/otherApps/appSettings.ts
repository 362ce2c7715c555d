import { Linking } from 'react-native';

/** Opens the page of the phone's settings where the customer changes the app's permissions. */
export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}
