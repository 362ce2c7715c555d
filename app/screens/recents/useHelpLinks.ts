import { useNavigation } from '@react-navigation/native';

import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import type { TextPath } from '#/core/config/settingPaths';
import { showWebView } from '#/navigation/actions/showWebView';
import { useWhenOnline } from '#/notices/useWhenOnline';

/** The help links at the end of an order's card. */
export function useHelpLinks() {
  const { enableOrderHelpContactUs } = useConfig();
  const navigation = useNavigation();
  const { trackButtonClick } = useEventTracker();
  const whenOnline = useWhenOnline();

  function open(action: string, titleKey: string, page: TextPath) {
    whenOnline(() => {
      trackButtonClick(action);
      showWebView(navigation, titleKey, page);
    });
  }

  return {
    showFooterContactLink: enableOrderHelpContactUs,
    openFaqs: () =>
      open(actions.recents.viewFaqs, 'helpScreen.faq', 'links.orderClickAndCollectFaqs'),
    openContactPage: () =>
      open(actions.recents.contactUs, 'liveOrder.contactUs', 'links.orderHelpContactUs'),
  };
}
