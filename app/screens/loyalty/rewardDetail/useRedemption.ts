import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useV10MenuAdapter } from '#/menu/useV10Menu';
import { useTabOrderNavigate } from '#/navigation/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import type { ModeType } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';
import { useChannelQuestion } from '#/screens/loyalty/rewardDetail/useChannelQuestion';
import { useStartCollection } from '#/screens/loyalty/rewardDetail/useStartCollection';

const isOnChannel = ({ channels }: PromotionItem, mode: ModeType) =>
  channels.length === 0 || channels.includes('All') || channels.includes(mode);

/** Puts a reward or offer into a mobile order: the press leads to its product page. */
export function useRedemption(item: PromotionItem) {
  const { modeType, setOrderType } = useOrderTypeAdapter();
  const { modeType: menuMode } = useV10MenuAdapter();
  const setInception = useOrderInceptionStore((store) => store.setInception);
  const { trackEvent } = useEventTracker();
  const { productScreen, findRestaurant } = useTabOrderNavigate();
  const { showProgress, tellFailure } = useRestaurantNotices();
  const { checkItemValidity, modalData, isModalVisibile } = useItemValidator(productScreen);
  const startCollection = useStartCollection();
  const { ask, channelModal } = useChannelQuestion(openProduct);

  function openProduct() {
    if (!getActiveRestaurantServiceAdapter()) return findRestaurant();
    // `isInMenu` tells of the menu in which the item was listed, and there may be another one by now.
    const wanted = { ...item, posItemId: item.posItemId ?? '', isInMenu: undefined };
    // No upgrade is offered: who redeems something gets what they pressed.
    checkItemValidity(wanted, true);
  }

  /** An order without a mode becomes a collection. After a delivery that takes another menu. */
  async function settleMode(): Promise<ModeType | undefined> {
    if (modeType) return modeType;
    if (menuMode !== MODE_TYPE.DELIVERY) return setOrderType(MODE_TYPE.COLLECT).modeType;
    const closeNotice = showProgress();
    const isCollection = await startCollection();
    closeNotice();
    return isCollection ? MODE_TYPE.COLLECT : undefined;
  }

  return {
    async redeem() {
      setInception('standard');
      const mode = await settleMode();
      if (!mode) return tellFailure();
      if (!isOnChannel(item, mode)) {
        return ask(mode === MODE_TYPE.COLLECT ? 'changeToDelivery' : 'changeToCollect');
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
    channelModal,
    /** Both for `ChangedYourMindModal`. */
    modalData,
    isModalVisibile,
  };
}
