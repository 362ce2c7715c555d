import { useEffect } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { restartApp } from '#/core/platform/app/restartApp';
import { links } from '#/core/platform/otherApps/links';
import { localizeString } from '#/core/texts/localizeString';
import { FullScreenNotice } from '#/notices/FullScreenNotice';

export const testIds = {
  updateView: 'UpdateApp:View',
  updateButton: 'UpdateApp:Button',
} as const;

const storeLinks = { ios: 'links.appStore', android: 'links.playStore', web: null } as const;

async function getUpdate() {
  const link = storeLinks[platformName];
  if (link) await links.openURL(EnvUtils.getEnvParamOrThrow(link));
  else restartApp();
}

/** Asks the customer to update the app, in its store or by loading a browser's page anew. */
export function UpdateView() {
  const { trackEvent } = useEventTracker();

  useEffect(() => trackEvent(events.forceUpdateRendered), [trackEvent]);

  function update() {
    trackEvent(events.forceUpdateCTAClicked, { platform: platformName });
    getUpdate().catch(logError);
  }

  return (
    <FullScreenNotice
      picture={images.appUpdate}
      title={localizeString('global.appNeedsUpdating')}
      message={localizeString('global.appNeedsUpdatingMessage')}
      buttonText={localizeString('global.appNeedsUpdatingAppStore')}
      onPress={update}
      testID={testIds.updateView}
      buttonTestID={testIds.updateButton}
    />
  );
}
