import { useEffect, useRef } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { FeedbackSurveyLinks } from '#/core/feedback/FeedbackSurveyLinks';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { announce } from '#/core/platform/screen/announce';
import { localizeString } from '#/core/texts/localizeString';
import { useOrderInDoubtAlerts } from '#/ordering/inDoubt/useOrderInDoubtAlerts';
import type {
  LocationInformation,
  OrderStatusResponse,
  RecentOrderEntry,
} from '#/orders/orderRecords';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { checkIn, isCheckInUnderWay, ORDER_ERRORS, CheckInError } from '#/orders/tracking/checkIn';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import type { AlertType } from '#/ui-kit/alertTypes';

type CheckInDetails = {
  /** Only table service needs one. */
  tableNumber?: string;
  locationInformation: LocationInformation;
};

/** Checks a live order in, even if its screen closes meanwhile. Gives true when it succeeded. */
export function useRecallOrder(entry?: RecentOrderEntry) {
  const { isGetFeedbackOrderIdEnabled } = useConfig();
  const { trackEvent, trackPurchaseEvent } = useEventTracker();
  const { displayAlert } = useAlert();
  const { showOrderFailureAlert } = useOrderInDoubtAlerts();
  const { refreshRecentOrders, ...orders } = useRecentOrders();
  const closeUnknown = useRef<() => void>(undefined);

  // The list of orders may know it later. A meal that was collected is no live order any more.
  const isCheckedIn = entry?.isCheckedIn;
  useEffect(() => () => closeUnknown.current?.(), [isCheckedIn]);

  function onCheckinFailure(webOrderNumber: string, error: unknown) {
    trackEvent(events.orderCheckIn, {
      actionName: actions.recents.checkInStatus,
      status: 'check_in_failed',
      webOrderNumber,
    });
    trackEvent(events.checkinError, { order_status: 'paid', error_status: 'check_in_failed' });
    showFailureAlert(error instanceof CheckInError ? error.code : undefined);
  }

  // What became of the money matters more than the connection.
  const tell = (type: AlertType, header: string, message: string) =>
    displayAlert(type, {
      header: localizeString(header),
      message: localizeString(message),
      comesFirst: true,
    });

  function showFailureAlert(code: number | undefined) {
    switch (code) {
      case ORDER_ERRORS.ORDER_CANCELLED.code:
        return tell(
          ALERT_TYPE.ERROR,
          'orderStatus.orderCancelledAlertTitle',
          'orderStatus.orderCancelledAlert',
        );
      case ORDER_ERRORS.ORDER_RECALL_FAILURE.code:
        return showOrderFailureAlert();
      // Only an order that still waits for its check-in is certainly not paid yet.
      case ORDER_ERRORS.ORDER_NOT_RECALLED.code:
      case ORDER_ERRORS.ORDER_STATUS_TIMEOUT.code:
        return displayAlert(ALERT_TYPE.ERROR, {
          header: localizeString('liveOrder.checkInFailureTitle', {}, 'uppercase'),
          message: localizeString('liveOrder.checkInFailureDescription'),
          buttonText: localizeString('liveOrder.checkinFailureButton'),
          comesFirst: true,
        });
      default:
        return tellUnknown();
    }
  }

  /** Tells that the check-in takes longer; gives the function that closes the alert. */
  const tellDelay = () =>
    tell(ALERT_TYPE.WARNING, 'liveOrder.checkInDelayTitle', 'liveOrder.checkInDelayDescription');

  function tellUnknown() {
    closeUnknown.current = tell(
      ALERT_TYPE.WARNING,
      'liveOrder.checkInUnknownTitle',
      'liveOrder.checkInUnknownDescription',
    );
  }

  return async function recallOrder({ tableNumber, locationInformation }: CheckInDetails) {
    if (!entry || entry.isCheckedIn || isCheckInUnderWay(entry.webordernumber)) return undefined;
    const { order, serviceType, webordernumber } = entry;
    const isTableService = serviceType === EnvUtils.getEnvParam('serviceType.tableService');
    if (isTableService && !tableNumber) throw new Error('Missing table number');

    const member = readMemberId();
    // The next member must not hear of this order.
    const isStillThere = () => readMemberId() === member;
    let closeNews: (() => void) | undefined;
    let status: OrderStatusResponse | undefined;
    orders.setCheckingIn(webordernumber);
    if (isTableService && tableNumber) orders.setTableNumber(webordernumber, tableNumber);
    try {
      const request = {
        orderNumber: webordernumber,
        totalAmount: order.payment.total,
        serviceType,
        locationInformation,
        ...(isTableService && { tableNumber }),
      };
      status = await checkIn(request, {
        isWaiting: isStillThere,
        tellDelay() {
          if (isStillThere()) closeNews ??= tellDelay();
        },
      }).finally(() => closeNews?.());
      if (!isStillThere()) return undefined;
    } catch (error) {
      logError(error);
      orders.resetCheckingIn(webordernumber);
      if (isStillThere()) onCheckinFailure(webordernumber, error);
      // The restaurant may have cancelled the order.
      void refreshRecentOrders();
      return undefined;
    }
    if (!status) {
      orders.resetCheckingIn(webordernumber);
      tellUnknown();
      // The list tells whether the kitchen has begun, as soon as it can be read.
      void refreshRecentOrders();
      return undefined;
    }

    const { customerStatus, posOrderNumber } = status;
    if (orderStatusPredicates.isOrderStatusCollected(customerStatus)) {
      // The phone has slept until the meal was in hand: nobody is sent to the counter any more.
      orders.removeFromLiveOrders(webordernumber, { customerStatus });
    } else {
      orders.setCheckedIn(webordernumber, posOrderNumber);
      speakCheckIn(posOrderNumber ?? order.posOrderNumber);
    }
    FeedbackSurveyLinks.setOrderId(webordernumber, isGetFeedbackOrderIdEnabled);
    trackPurchaseEvent(order).catch(logError);
    return true;
  };
}

function speakCheckIn(posOrderNumber?: string | null) {
  announce(
    posOrderNumber
      ? localizeString('accessibility.checkedInWithNumber', { number: `#${posOrderNumber}` })
      : localizeString('accessibility.checkedIn'),
  );
}
