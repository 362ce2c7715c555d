import { basketSelectors } from '#/basket/basketSelectors';
import type { BasketMenuItem } from '#/basket/basketTypes';
import { useConfig } from '#/core/config/ConfigProvider';
import { useRavelin } from '#/core/device/useRavelin';
import { store } from '#/core/globalStore/store';
import { useLatest } from '#/core/hooks/useLatest';
import { userSlice } from '#/core/member/userSlice';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { usePromotions } from '#/promotions/PromotionsProvider';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { removeEndedPromotions } from '#/promotions/removeEndedPromotions';
import { getAreOffersVerified } from '#/promotions/voucherCheck';

/** Keys of the texts that tell why a basket is refused. */
type ErrorTranslationKeys = { title: string; body: string; button: string };

export type PromotionValidationResult =
  { isValid: true } | { isValid: false; errorTranslationKeys: ErrorTranslationKeys };

const offersRefused: PromotionValidationResult = {
  isValid: false,
  errorTranslationKeys: {
    title: 'basket.invalidOfferTitle',
    body: 'basket.invalidOffer',
    button: 'basket.close',
  },
};

const rewardsRefused: PromotionValidationResult = {
  isValid: false,
  errorTranslationKeys: {
    title: 'basket.invalidRewardTitle',
    body: 'basket.invalidReward',
    button: 'basket.close',
  },
};

const ended: PromotionValidationResult = {
  isValid: false,
  errorTranslationKeys: {
    title: 'basket.promotionEndedTitle',
    body: 'basket.promotionEnded',
    button: 'basket.close',
  },
};

const valid: PromotionValidationResult = { isValid: true };

const TIME_OUT = 30_000;

const readMember = () => userSlice.getUser(store.getState());

const findInBasket = (kind: 'isOffer' | 'isReward') =>
  basketSelectors
    .getBasketItems(store.getState())
    .flatMap(({ item }) => (item[kind] ? [item] : []));

const grants = ({ posItemId }: PromotionItem, item: BasketMenuItem) =>
  posItemId === String(item.posItemId);

/** Checks before an order whether the member may still use the basket's offers and rewards. */
export function usePromotionBasketValidator() {
  const { enableOfferFraudCheck, voucherCheck } = useConfig();
  const { getDeviceId, trackFingerprint } = useRavelin();
  const getPromotions = useLatest(usePromotions());

  async function validateOffers(): Promise<PromotionValidationResult> {
    const deviceId = await getDeviceId();
    await trackFingerprint(readMember()?.externaluserid);
    const member = readMember();
    if (!enableOfferFraudCheck || !member) return valid;

    const { offers } = getPromotions();
    const voucherCodes = findInBasket('isOffer')
      .map(
        (item) =>
          offers.find(({ id }) => id === item.soldAs?.id) ??
          offers.find((offer) => grants(offer, item)),
      )
      .filter((offer) => offer !== undefined)
      .map(({ name, promotionKey }) => `${name}_${promotionKey ?? ''}`);
    return (await getAreOffersVerified(voucherCodes, member, { deviceId }, voucherCheck))
      ? valid
      : offersRefused;
  }

  async function validateRewards(): Promise<PromotionValidationResult> {
    const { refreshRewards } = getPromotions();
    const rewards = findInBasket('isReward');
    if (!readMember() || !refreshRewards || rewards.length === 0) return valid;

    const owned = (await withTimeLimit(refreshRewards(), TIME_OUT)) ?? [];
    if (removeEndedPromotions(owned)) return ended;
    // Any reward for the product will do, as the order doesn't say which one it uses.
    return rewards.every((item) => owned.some((reward) => grants(reward, item)))
      ? valid
      : rewardsRefused;
  }

  /** Takes out what has ended, and refuses the basket once. Fails when no rewards can be loaded. */
  async function validatePromotions(): Promise<PromotionValidationResult> {
    if (removeEndedPromotions(getPromotions().offers)) return ended;
    const results = await Promise.all([validateOffers(), validateRewards()]);
    return results.find(({ isValid }) => !isValid) ?? valid;
  }

  return { validatePromotions };
}
