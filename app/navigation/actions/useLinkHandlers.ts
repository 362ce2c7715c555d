import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { showWebView } from '#/navigation/actions/showWebView';

/** Functions that open the legal pages and the FAQ, and report each press to analytics. */
export function useLinkHandlers() {
  const navigation = useNavigation();
  const { trackButtonClick, trackEvent } = useEventTracker();

  return {
    onPrivacy() {
      trackButtonClick(actions.signUp.privacyPolicy);
      trackEvent(events.privacyPolicyTooltip);
      showWebView(navigation, 'helpScreen.privacy', 'links.privacyPolicy');
    },
    onTerms() {
      trackButtonClick(actions.signUp.termsAndConditions);
      trackEvent(events.termsConditionTooltip);
      showWebView(navigation, 'more.terms', 'links.termsAndCondition');
    },
    onFaq() {
      trackEvent(events.faqsTooltip);
      showWebView(navigation, 'checkout.faqs', 'links.faqs');
    },
  };
}
