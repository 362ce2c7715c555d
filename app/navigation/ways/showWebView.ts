import type { NavigationProp } from '@react-navigation/native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import type { TextPath } from '#/core/config/settingPaths';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { RouteParams } from '#/navigation/routeParams';

/** How far web pages are moved up, out of which comes their own header. */
export const getPageOffset = () => convertSettingToNumber(EnvUtils.getEnvParam('webview.offset'));

type Page =
  [path: TextPath, isConfigurationPath?: true] | [address: string, isConfigurationPath: false];

/** Opens a web page in the app: the one whose address the configuration holds at a path, or any. */
export function showWebView(
  navigation: Pick<NavigationProp<RouteParams>, 'navigate'>,
  titleKey: string,
  ...[page, isConfigurationPath]: Page
) {
  navigation.navigate(ScreenNames.webView, {
    title: localizeString(titleKey).toUpperCase(),
    uri: isConfigurationPath === false ? page : (EnvUtils.getEnvParam(page) ?? undefined),
    // Takes the offset back: these pages have no header of their own.
    additionalOffset: -getPageOffset(),
  });
}
