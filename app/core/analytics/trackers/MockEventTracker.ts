import type { EventTracker } from '#/core/analytics/EventTracker';
import { debugLogger } from '#/core/logging/debugLogger';

/** Writes to the debug logger what other trackers would report. For development; never in use. */
export class MockEventTracker implements EventTracker {
  readonly name = 'mock';
  private readonly isLogs: boolean;

  constructor({ isLogs }: { isLogs: boolean }) {
    this.isLogs = isLogs;
  }

  trackPurchaseEvent = this.writing('trackPurchaseEvent');
  trackBeginCheckout = this.writing('trackBeginCheckout');
  trackAddToCart = this.writing('trackAddToCart');
  trackEvent = this.writing('trackEvent');
  trackScreenView = this.writing('trackScreenView');
  trackButtonClick = this.writing('trackButtonClick');
  trackSelectItem = this.writing('trackSelectItem');
  trackPaymentInfo = this.writing('trackPaymentInfo');
  trackSignUp = this.writing('trackSignUp');

  private writing(operation: string) {
    return async (...details: unknown[]) => {
      if (!this.isLogs) return;
      const texts = details.map((detail) => JSON.stringify(detail));
      debugLogger.log(['Mock event tracker:', operation, ...texts].join(' '));
    };
  }
}
