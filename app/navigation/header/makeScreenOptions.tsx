import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { QrCodeButton } from '#/navigation/header/QrCodeButton';

type Options = NativeStackNavigationOptions;

/**
 * Options of a screen whose header leads to the member's QR code, unless they say otherwise. Texts
 * can change while the app runs: options with any come as a function.
 */
export const makeScreenOptions = (options: Options | (() => Options)) => (): Options => ({
  headerRight: () => <QrCodeButton />,
  ...(typeof options === 'function' ? options() : options),
});
