import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import type { NavigationAction, Theme } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { logError } from '#/core/logging/logger';
import { monitoring } from '#/core/platform/monitoring';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationLinking } from '#/navigation/deepLinks/navigationLinking';
import { useBrowserLinks } from '#/navigation/deepLinks/useBrowserLinks';
import { lazyScreen } from '#/navigation/lazyScreen';
import { navigationRef } from '#/navigation/navigationRef';
import { openNestedRoute } from '#/navigation/openNestedRoute';
import { RootStack } from '#/navigation/RootStack';
import { getTitle } from '#/navigation/routeParams';
import { useBrowserBack } from '#/navigation/useBrowserBack';
import { useQrModalContext } from '#/providers/QrModalProvider';
import { colors } from '#/ui-kit/theme/theme';

const QrCodeModal = lazyScreen(
  async () => (await import('#/screens/loyalty/qrCode/QrCodeModal')).QrCodeModal,
  null,
);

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

/** The name under which a screen is tracked; pages and documents carry their title in it. */
export function trackedName(name: string, params?: object): string {
  const title = getTitle(params);
  if (!titledScreens.includes(name) || !title) return name;
  return `${name}_${title.trim().toLowerCase().replace(/\s/g, '_')}`;
}

function handleUnhandled(action: NavigationAction) {
  // There isn't always something to go back to.
  if (action.type === 'GO_BACK' || openNestedRoute(action)) return;
  logError(`No navigator handles ${action.type}`);
}

/** Not there before it is first opened; from then on it stays, so that it can slide out. */
function QrCodeOverlay() {
  const { isVisible } = useQrModalContext();
  const [wasOpened, setWasOpened] = useState(false);
  if (isVisible && !wasOpened) setWasOpened(true);
  return wasOpened ? <QrCodeModal /> : null;
}

/** The app's one navigation container. */
export function Root() {
  const { trackScreenView } = useEventTracker();
  const routeName = useRef('');
  useBrowserLinks();
  useBrowserBack();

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
      documentTitle={{ enabled: false }}
      onReady={startTracking}
      onStateChange={trackChange}
      onUnhandledAction={handleUnhandled}
    >
      <RootStack />
      <QrCodeOverlay />
    </NavigationContainer>
  );
}
