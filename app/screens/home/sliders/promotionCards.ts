import { getProductImagePath, images } from '#/core/assets/images';
import { localizeString } from '#/core/texts/localizeString';
import type { PromotionItem } from '#/promotions/promotionTypes';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';

const limitedOffer = { text: 'LIMITED OFFER', bgcolor: 'secondary' };
const free = { text: 'FREE', bgcolor: 'brown' };

const cardOf = ({ name, expirationText, image, posItemId }: PromotionItem) => ({
  title: name,
  text: expirationText,
  image: image ? getProductImagePath(image) : images.productPlaceholder,
  productId: posItemId,
});

export function toOfferCard(offer: PromotionItem): SliderItem {
  const { name, rewardId } = offer;
  return { ...cardOf(offer), badge: limitedOffer, offerName: name, offerId: rewardId };
}

export function toRewardCard(reward: PromotionItem): SliderItem {
  const { name, rewardId, isFree } = reward;
  return { ...cardOf(reward), badge: isFree ? free : limitedOffer, rewardName: name, rewardId };
}

export const moreOffersCard = (): SliderItem => ({
  title: localizeString('newHomeScreen.offersMoreOffersCentre'),
  image: images.viewmoreItems,
});

export const moreRewardsCard = (): SliderItem => ({
  title: localizeString('newHomeScreen.arcadeRewardsMoreOffersCentre'),
  image: images.viewmoreArcadeItems,
});
