import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { NavigationAction, Theme } from '@react-navigation/native';
import { useRef } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError } from '#/core/logging/logger';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { ScreenNames } from '#/core/ScreenNames';
import { openNestedRoute } from '#/navigation/actions/openNestedRoute';
import { useBrowserBack } from '#/navigation/actions/useBrowserBack';
import { navigationLinking } from '#/navigation/deepLinks/navigationLinking';
import { useBrowserLinks } from '#/navigation/deepLinks/useBrowserLinks';
import { navigationRef } from '#/navigation/navigationRef';
import { QrCodeOverlay } from '#/navigation/QrCodeOverlay';
import { RootStack } from '#/navigation/RootStack';
import { getTitle } from '#/navigation/routeParams';
import { useRestoreFocus } from '#/navigation/shields/useRestoreFocus';
import { colors } from '#/ui-kit/theme/theme';

const appName = 'Vexa';

const theme: Theme = {
  ...DefaultTheme,
  colors: {
    ...DefaultTheme.colors,
    background: colors.backgroundColor,
    card: colors.white,
    text: colors.primary,
    primary: colors.error,
    notification: colors.secondary,
  },
};

const titledScreens: string[] = [ScreenNames.webView, ScreenNames.pdfViewer];

/** The name under which analytics knows a screen; web pages and documents add their title to it. */
export function trackedName(name: string, params?: object): string {
  const title = getTitle(params);
  if (!titledScreens.includes(name) || !title) return name;
  return `${name}_${title.trim().toLowerCase().replace(/\s/g, '_')}`;
}

/** The title of the browser's page while a screen is in front. */
const formatPageTitle = ({ title }: { title?: string } = {}) =>
  title ? `${title} – ${appName}` : appName;

function handleUnhandled(action: NavigationAction) {
  // A screen may go back without checking whether there is a screen to go back to.
  if (action.type === 'GO_BACK' || openNestedRoute(action)) return;
  logError(`No navigator handles ${action.type}`);
}

/** The app's one navigation container. */
export function Root() {
  const { trackScreenView } = useEventTracker();
  const routeName = useRef('');
  useBrowserLinks();
  useBrowserBack();
  useRestoreFocus();

  function startTracking() {
    routeName.current = navigationRef.getCurrentRoute()?.name ?? '';
    monitoring.trackViews(navigationRef);
  }

  function trackChange() {
    const { name = '', params } = navigationRef.getCurrentRoute() ?? {};
    if (name !== routeName.current) trackScreenView(trackedName(name, params));
    routeName.current = name;
  }

  return (
    <NavigationContainer
      ref={navigationRef}
      linking={navigationLinking}
      theme={theme}
      documentTitle={{ formatter: formatPageTitle }}
      onReady={startTracking}
      onStateChange={trackChange}
      onUnhandledAction={handleUnhandled}
    >
      <RootStack />
      <QrCodeOverlay />
    </NavigationContainer>
  );
}
