import type { NavigationProp } from '@react-navigation/native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { convertSettingToNumber } from '#/core/config/settingConverters';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { RouteParams } from '#/navigation/routeParams';

/** How far web pages are moved up, out of which comes their own header. */
export const getPageOffset = () => convertSettingToNumber(EnvUtils.getEnvParam('webview.offset'));

/** Opens a web page in the app; `page` is the configuration path of its address, or the address. */
export function showWebView(
  navigation: Pick<NavigationProp<RouteParams>, 'navigate'>,
  titleKey: string,
  page: string,
  isConfigurationPath = true,
) {
  navigation.navigate(ScreenNames.webView, {
    title: localizeString(titleKey).toUpperCase(),
    uri: isConfigurationPath ? (EnvUtils.getEnvParam(page) ?? undefined) : page,
    // Takes the offset back: these pages have no header of their own.
    additionalOffset: -getPageOffset(),
  });
}
