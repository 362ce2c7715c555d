import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { QrCodeButton } from '#/navigation/header/QrCodeButton';

type Options = NativeStackNavigationOptions;

/**
 * Screen options with the QR code button in the header, unless the options set `headerRight`. Pass
 * a function if they hold texts, as texts can change while the app runs.
 */
export const makeScreenOptions = (options: Options | (() => Options)) => (): Options => ({
  headerRight: () => <QrCodeButton />,
  ...(typeof options === 'function' ? options() : options),
});
