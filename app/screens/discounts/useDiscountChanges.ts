import { useNavigation } from '@react-navigation/native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { store } from '#/core/globalStore/store';
import { useIsOpen } from '#/core/hooks/useIsOpen';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { useAlert } from '#/providers/AlertProvider';
import type { CardDiscountType, DiscountInputs } from '#/screens/discounts/discountForms';
import type { useDiscountScreen } from '#/screens/discounts/useDiscountScreen';
import { ALERT_TYPE, type AlertType } from '#/ui-kit/alertTypes';

/** How long the member waits for a second answer after a first one was lost. */
const ANSWER_TIME = 10_000;

type Content = ReturnType<typeof useDiscountScreen>['content'];

/** Adds a discount to the account, or takes it away, and keeps the basket in step. */
export function useDiscountChanges(
  discountType: CardDiscountType,
  content: Content,
  returnToBasket: boolean,
) {
  const navigation = useNavigation();
  const { trackEvent } = useEventTracker();
  const { displayAlert } = useAlert();
  const hasOffersTab = useHasOffersTab();
  const isOpen = useIsOpen();
  const { addDiscountInstance, deactivateDiscountInstance, reloadInstance } = useDiscounts();
  const { addBasketDiscounts, clearBasketDiscounts, removeBasketDiscount } = useBasket();

  const goToRewards = () =>
    resetTabs(ScreenNames.tabOffers, [
      { name: ScreenNames.rewardsAndOffers, params: { tab: 'offers' } },
    ]);

  function showSuccessAlert() {
    displayAlert(ALERT_TYPE.SUCCESS, {
      header: content.successHeader,
      message: content.successMessage,
      buttonText: localizeString('discount.successButtonAltText'),
      closeButtonText: localizeString('discount.successButton'),
      actionCallback: () => navigation.goBack(),
      onCloseCallback: hasOffersTab ? goToRewards : undefined,
    });
  }

  function showFailureAlert() {
    displayAlert(ALERT_TYPE.ERROR_V3, {
      header: content.errorHeader,
      message: content.errorMessage,
      buttonText: localizeString('discount.errorButton'),
      closeButtonText: localizeString(
        returnToBasket
          ? 'discount.errorButtonAltTextBasketDiscount'
          : 'discount.errorButtonAltTextManageDiscount',
      ),
      // "Try again" only closes the alert.
      actionCallback() {},
      onCloseCallback: () =>
        returnToBasket
          ? navigation.navigate(ScreenNames.basket, undefined, { pop: true })
          : navigation.goBack(),
    });
  }

  /** Tells a member who has left the screen, unless somebody else is signed in by now. */
  function tellLate(type: AlertType, header: string, message: string, memberId?: string) {
    if (readMemberId() === memberId) displayAlert(type, { header, message });
  }

  /**
   * The member's discount after a failed change, of which perhaps only the answer was lost;
   * `otherwise` if the service can't be asked.
   */
  async function findHeld(otherwise?: DiscountInstance) {
    try {
      return await withTimeLimit(reloadInstance(discountType), ANSWER_TIME);
    } catch (error) {
      logError(error);
      return otherwise;
    }
  }

  /** Says whether the discount is the member's now. */
  async function add({ id, lastName = '' }: DiscountInputs): Promise<boolean> {
    const memberId = readMemberId();
    let added: DiscountInstance | undefined;
    try {
      added = await addDiscountInstance({
        discountType,
        countryCode: 'GB',
        discountId: id,
        surname: lastName,
      });
    } catch {
      // The service has logged why.
      added = await findHeld();
      if (!added) {
        if (userSlice.getIsSessionOver(store.getState())) return false;
        if (isOpen()) showFailureAlert();
        else tellLate(ALERT_TYPE.ERROR, content.errorHeader, content.errorMessage, memberId);
        return false;
      }
    }
    trackEvent(events.discountSubmitted, { discount_type: discountType, link_name: 'submit' });
    if (!isOpen()) {
      // The basket stays as it is: it may be on its way to the till by now, or another member's.
      tellLate(ALERT_TYPE.NO_NETWORK, content.successHeader, content.successMessage, memberId);
      return true;
    }
    clearBasketDiscounts();
    if (!returnToBasket) showSuccessAlert();
    else {
      if (added) addBasketDiscounts([added]);
      navigation.navigate(ScreenNames.basket, undefined, { pop: true });
    }
    return true;
  }

  async function deactivate(active: DiscountInstance) {
    try {
      // The service may answer without saying what it has taken away.
      removeBasketDiscount((await deactivateDiscountInstance()) ?? active);
    } catch {
      // The service has logged why. While the discount is active, the screen still shows it.
      if (!(await findHeld(active))) removeBasketDiscount(active);
    }
  }

  return { add, deactivate };
}
