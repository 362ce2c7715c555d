import type { PromotionItem } from '#/promotions/promotionTypes';

/** The first featured offer, and all others with the featured ones in front. */
export function mapOffersToUi(offers: PromotionItem[]) {
  const [featuredOffer, ...otherFeatured] = offers.filter(({ featured }) => featured);
  const mappedOffers = [...otherFeatured, ...offers.filter(({ featured }) => !featured)];
  return { featuredOffer: featuredOffer as PromotionItem | undefined, mappedOffers };
}
