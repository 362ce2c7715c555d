import { useEffect, useEffectEvent, useRef } from 'react';
import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { logError, logInfo } from '#/core/logging/logger';
import { removeUserAuth } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import { links } from '#/core/platform/otherApps/links';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { isForMembers } from '#/navigation/deepLinks/handleDeepLink';
import { pauseLinks } from '#/navigation/deepLinks/linkQueue';
import { navigationRef } from '#/navigation/navigationRef';
import { getOnboardingComplete } from '#/navigation/onboardingFlag';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useAreAlertsDeferred } from '#/notices/deferredAlerts';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useAlert } from '#/providers/AlertProvider';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** The link that led to the current page, if only members may follow it. */
function getMemberLink(): string | undefined {
  const path = navigationRef.getCurrentRoute()?.path ?? '';
  const link = APP_DEEP_LINK_PREFIX + path.replace(/^\//, '');
  return isForMembers(link) ? link : undefined;
}

/** Shows the home tab, unless the customer still has to choose a restaurant. */
async function showHome() {
  if (await getOnboardingComplete()) resetTabs(ScreenNames.tabHome);
}

/** When the services refuse the member's token, signs the member out and shows an alert. */
export function InvalidTokenProvider({ children }: PropsWithChildren) {
  // This is stored, so it can be true from the start.
  const isTokenInvalid = useSelector(userSlice.getTokenIsInvalid);
  const { appLoaded } = useAppReadyContext();
  // The result of a payment must not be covered by this alert.
  const mustWait = useAreAlertsDeferred();
  const { isLogAuthTokenErrorEnabled } = useConfig();
  const { logout } = useEventTracker();
  const { clearOrders } = useRecentOrders();
  const { alert, clearAlert, displayAlert } = useAlert();

  // Android draws the app anew after a change of the text size, and the alert is gone then.
  const releaseAtEnd = useRef(() => {});
  useEffect(() => () => releaseAtEnd.current(), []);

  const endSession = useEffectEvent(() => {
    logInfo('Invalid token alert was displayed');
    if (isLogAuthTokenErrorEnabled) logError(new Error('Auth token expired'));

    // Read now, as its page closes without the member.
    const link = getMemberLink();
    logout();
    removeUserAuth().catch(logError);
    clearOrders();

    // The home tab would take the place of their pages.
    const releaseLinks = pauseLinks();
    releaseAtEnd.current = releaseLinks;
    // It waits as well, and then leads through the sign-in, unless a later one takes its place.
    if (link) links.openURL(link).catch(logError);
    // The refused press may have told its own failure, which would come up again after this alert.
    if (alert && !alert.comesFirst) clearAlert(alert);
    displayAlert(ALERT_TYPE.WARNING, {
      header: localizeString('global.sessionExpired'),
      message: localizeString('global.sessionExpiredMessage'),
      buttonText: localizeString('global.ok', {}, 'uppercase'),
      comesFirst: true,
      onCloseCallback: () => void showHome().catch(logError).finally(releaseLinks),
    });
  });
  useEffect(() => {
    if (isTokenInvalid && appLoaded && !mustWait) endSession();
  }, [isTokenInvalid, appLoaded, mustWait]);

  return children;
}
