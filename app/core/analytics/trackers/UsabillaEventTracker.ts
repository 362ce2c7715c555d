import { events } from '#/core/analytics/events';
import type { EventParams, EventTracker } from '#/core/analytics/EventTracker';
import { defaultEventNames, getSingleEventString } from '#/core/feedback/eventNames';
import { useUsabillaInitialisationStore } from '#/core/feedback/initialisationStore';
import { UsabillaError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { feedbackSdk } from '#/core/platform/sdks/feedbackSdk';
import { textOf } from '#/core/records/textOf';

/** Events can start a feedback campaign. Events sent before the SDK is ready are lost. */
function processSendEvent(name: string) {
  if (!useUsabillaInitialisationStore.getState().isInitialised) return;
  try {
    feedbackSdk.sendEvent(name);
  } catch (error) {
    logError(error, UsabillaError.unknown);
  }
}

/** Reports events to the feedback service, which accepts only a name. */
export class UsabillaEventTracker implements EventTracker {
  readonly name = 'usabilla';

  async trackPurchaseEvent() {
    processSendEvent(defaultEventNames.purchase);
  }

  async trackBeginCheckout() {
    processSendEvent(defaultEventNames.beginCheckout);
  }

  async trackAddToCart() {
    processSendEvent(defaultEventNames.addToCart);
  }

  async trackSelectItem() {
    processSendEvent(defaultEventNames.selectItem);
  }

  async trackPaymentInfo() {
    processSendEvent(events.preauthPurchase);
  }

  async trackSignUp() {
    processSendEvent(defaultEventNames.signUp);
  }

  async trackEvent(action: string, { screenName, actionName }: EventParams = {}) {
    processSendEvent(getSingleEventString(action, textOf(screenName), textOf(actionName)));
  }
}
