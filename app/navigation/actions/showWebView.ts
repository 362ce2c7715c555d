import type { NavigationProp } from '@react-navigation/native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import type { TextPath } from '#/core/config/settingPaths';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { RouteParams } from '#/navigation/routeParams';

/** How far web pages are moved up, which hides their own header. */
export const getPageOffset = () => convertSettingToNumber(EnvUtils.getEnvParam('webview.offset'));

type Page =
  [path: TextPath, isConfigurationPath?: true] | [address: string, isConfigurationPath: false];

/** Opens a web page in the app: either any address, or the one at a path of the configuration. */
export function showWebView(
  navigation: Pick<NavigationProp<RouteParams>, 'navigate'>,
  titleKey: string,
  ...[page, isConfigurationPath]: Page
) {
  navigation.navigate(ScreenNames.webView, {
    title: localizeString(titleKey).toUpperCase(),
    uri: isConfigurationPath === false ? page : (EnvUtils.getEnvParam(page) ?? undefined),
    // Cancels the offset, as these pages have no header of their own.
    additionalOffset: -getPageOffset(),
  });
}
