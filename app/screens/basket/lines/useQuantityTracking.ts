import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';

/** What a line's counter reports when it is pressed. */
export function useQuantityTracking() {
  const { trackButtonClick, trackEvent } = useEventTracker();

  function track(action: string) {
    trackButtonClick(action);
    trackEvent(events.changeItemQuantity, { action });
  }

  return {
    onPressIncrease: () => track(actions.basket.quantityUp),
    onPressDecrease: () => track(actions.basket.quantityDown),
  };
}
