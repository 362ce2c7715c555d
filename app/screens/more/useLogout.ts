import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { removeUserAuth } from '#/core/member/memberCalls';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { ScreenNames } from '#/core/ScreenNames';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useFailureAlert } from '#/notices/useFailureAlert';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { clearAddresses } from '#/restaurants/addresses/addressOwner';

/** Signs the member out, and leaves nothing of them to whoever comes next. */
export function useLogout() {
  const { logout: forgetInTrackers, trackEvent } = useEventTracker();
  const { clearOrders } = useRecentOrders();
  const { emptyBasket } = useBasket();
  const showFailureAlert = useFailureAlert();
  const oneAtATime = useOneAtATime();

  async function logout() {
    forgetInTrackers();
    trackEvent(events.sign_out);
    try {
      await removeUserAuth();
    } catch (error) {
      // The phone still holds the session, so the member stays, with orders and basket.
      logError(error);
      showFailureAlert();
      return;
    }
    // The pause between activation e-mails doesn't concern the next member.
    keyValueStorage
      .removeItem(EnvUtils.getEnvParamOrThrow('login.firstLoginRequest'))
      .catch(logError);
    clearOrders();
    emptyBasket();
    useQrCodeStore.getState().clear();
    clearAddresses();
    // An open reward in another tab could be redeemed by the next member.
    resetTabs(ScreenNames.tabMore);
  }

  return { logout: () => oneAtATime(logout) };
}
