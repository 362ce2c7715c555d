import type { CategorySection, MenuDisplayItem } from '#/menu/V10Menu';
import { buildMenuSections } from '#/ordering/menuSections';
import type { PromotionItem } from '#/promotions/promotionTypes';

const product = (name: string, price: string) =>
  ({ key: name, posItemId: name, name, price, upsells: [] }) as MenuDisplayItem;

const menu: CategorySection[] = [
  {
    categoryId: 10,
    name: 'Burgers',
    title: 'Burgers',
    data: [product('Big one', '£5.00'), product('Given away', 'FREE'), product('Odd', 'Free')],
  },
];

const promotion = (name: string, changes: Partial<PromotionItem> = {}) =>
  ({ name, posItemId: name, isInMenu: true, channels: [], ...changes }) as PromotionItem;

type Promotions = Parameters<typeof buildMenuSections>[1];

/** The names in each section, by its title. */
function list(changes: Partial<Promotions>, sections: CategorySection[] | undefined = menu) {
  const promotions = { isDelivery: false, offers: [], rewards: [], loggedOutOffers: [] };
  const built = buildMenuSections(sections, { ...promotions, ...changes });
  return Object.fromEntries(built.map(({ title, data }) => [title, data.map(({ name }) => name)]));
}

const burgers = { Burgers: ['Big one', 'Odd'] };

test('what is given away is on the menu only as an offer or reward, and those come first', () => {
  const offers = [promotion('Two for one'), promotion('Elsewhere', { isInMenu: false })];
  const rewards = [promotion('Free fries'), promotion('Gone', { isInMenu: false })];
  const sections = list({ offers, rewards });
  expect(sections).toEqual({ 'Offers and rewards': ['Two for one', 'Free fries'], ...burgers });
  expect(Object.keys(sections)[0]).toBe('Offers and rewards');
});

test.each([
  ['without channels', [], true, false],
  ['for every order', ['All'], true, true],
  ['for collections', ['ClickAndCollect'], true, false],
  ['for deliveries', ['Delivery'], false, true],
] as const)('an offer %s', (_, channels, isCollected, isDelivered) => {
  const offers = [promotion('Offer', { channels: [...channels] })];
  const isShown = (isDelivery: boolean) => 'Offers and rewards' in list({ offers, isDelivery });
  expect([isShown(false), isShown(true)]).toEqual([isCollected, isDelivered]);
});

test('marketing’s offers for guests show as far as they make sense, in place of a member’s', () => {
  const image = 'https://pictures.example/2.png';
  const loggedOutOffers = [
    null,
    { name: 'Nameless id' },
    { posItemId: 3001, name: 'Teaser', image },
  ];
  expect(list({ loggedOutOffers })).toEqual({ 'Offers and rewards': ['Teaser'], ...burgers });
  expect(list({ loggedOutOffers, offers: [promotion('Own')] })['Offers and rewards']).toEqual([
    'Own',
  ]);

  const [{ data }] = buildMenuSections([], {
    isDelivery: false,
    offers: [],
    rewards: [],
    loggedOutOffers,
  });
  expect(data).toEqual([expect.objectContaining({ posItemId: '3001', isOffer: true, image })]);
});

test('without a menu there is nothing, not even offers', () => {
  expect(
    buildMenuSections(undefined, {
      isDelivery: false,
      offers: [promotion('A')],
      rewards: [],
      loggedOutOffers: [],
    }),
  ).toEqual([]);
});
