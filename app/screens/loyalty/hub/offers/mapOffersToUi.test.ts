import type { PromotionItem } from '#/promotions/promotionTypes';
import { mapOffersToUi } from '#/screens/loyalty/hub/offers/mapOffersToUi';

test.each([
  ['one that is featured', 'a B c', 'B', 'a c'],
  ['two that are featured', 'a B c D', 'B', 'D a c'],
  ['none that is featured', 'a b', undefined, 'a b'],
  ['nothing else', 'A', 'A', ''],
])('%s', (_, names, featured, others) => {
  const offers = names
    .split(' ')
    .map((name) => ({ name, featured: name !== name.toLowerCase() }) as PromotionItem);
  const { featuredOffer, mappedOffers } = mapOffersToUi(offers);
  expect(featuredOffer?.name).toBe(featured);
  expect(mappedOffers.map(({ name }) => name).join(' ')).toBe(others);
});
