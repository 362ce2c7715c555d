import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { QrCodeButton } from '#/navigation/QrCodeButton';

/** Options of a screen whose header leads to the member's QR code, unless they say otherwise. */
export const makeScreenOptions =
  (options: NativeStackNavigationOptions) => (): NativeStackNavigationOptions => ({
    headerRight: () => <QrCodeButton />,
    ...options,
  });
