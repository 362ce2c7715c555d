import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter, isChosen } from '#/orderState/activeRestaurant';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { useModeQuestion } from '#/screens/loyalty/rewardDetail/useModeQuestion';

const isForMode = ({ channels }: PromotionItem, mode: ModeType) =>
  channels.length === 0 || channels.includes('All') || channels.includes(mode);

/** Puts a reward or offer into a mobile order: the press leads to its product page. */
export function useRedemption(item: PromotionItem) {
  const { modeType, setOrderType } = useOrderTypeAdapter();
  const { modeType: menuMode } = useV10MenuAdapter();
  const setInception = useOrderInceptionStore((store) => store.setInception);
  const { trackEvent } = useEventTracker();
  const { productScreen, findRestaurant, deliveryAddress } = useTabOrderNavigate();
  const { checkItemValidity, modalData, isModalVisibile } = useItemValidator(productScreen);
  const resetToTakeAway = useResetToTakeAway();
  const { ask, modeQuestion } = useModeQuestion(openProduct);

  function openProduct() {
    if (!isChosen(getActiveRestaurantServiceAdapter())) {
      return isDelivery(modeType) ? deliveryAddress() : findRestaurant();
    }
    // `isInMenu` may be out of date, as another menu may be active by now.
    const wanted = { ...item, posItemId: item.posItemId ?? '', isInMenu: undefined };
    // `true` offers no upgrade: the customer gets what they pressed.
    checkItemValidity(wanted, true);
  }

  /** Without an order mode, chooses collection; after a delivery, that loads another menu. */
  async function settleMode(): Promise<ModeType | undefined> {
    if (modeType) return modeType;
    if (!isDelivery(menuMode)) return setOrderType(MODE_TYPE.COLLECT).modeType;
    return (await resetToTakeAway(false)) ? MODE_TYPE.COLLECT : undefined;
  }

  return {
    async redeem() {
      setInception('standard');
      const mode = await settleMode();
      if (!mode) return;
      if (!isForMode(item, mode)) {
        return ask(isDelivery(mode) ? 'changeToCollect' : 'changeToDelivery');
      }
      if (item.isReward) {
        const reward_type = item.isShared ? 'shared' : 'owned';
        trackEvent(events.redeem_reward, { reward_type, reward: item });
      } else {
        trackEvent(events.redeem_offer, { offer: item });
      }
      openProduct();
    },
    /** For `ChangeOrderChannelModal`. */
    modeQuestion,
    /** Both for `ChangedYourMindModal`. */
    modalData,
    isModalVisibile,
  };
}
