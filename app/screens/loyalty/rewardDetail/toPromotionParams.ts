import { getProductImagePath } from '#/core/assets/images';
import type { PromotionRouteParams } from '#/navigation/routeParams';
import type { PromotionItem } from '#/promotions/promotionTypes';

/** What the detail screen is opened with for a member's reward or offer. */
export function toPromotionParams(promotion: PromotionItem): PromotionRouteParams {
  const { image, isReward, channels } = promotion;
  const item = { ...promotion, image: image && getProductImagePath(image) };
  if (isReward) return { type: 'Reward', item };
  return { type: 'Offer', item: { ...item, isDelivery: channels.includes('Delivery') } };
}
