import { Linking } from 'react-native';

/** Opens the phone's page on which the customer changes what the app may do. */
export function openAppSettings(): Promise<void> {
  return Linking.openSettings();
}
