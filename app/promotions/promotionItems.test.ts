import { getIsInMenu, sortOffers, sortRewards, toPromotionItem } from '#/promotions/promotionItems';
import type { RewardRecord } from '#/promotions/promotionTypes';

const days = { isNew: 7, isExpiring: 7 };
const secondsAt = (...utc: Parameters<typeof Date.UTC>) => Date.UTC(...utc) / 1000;

beforeEach(() => jest.useFakeTimers({ now: Date.UTC(2026, 6, 15, 12) }));
afterEach(() => jest.useRealTimers());

const item = (changes: Partial<RewardRecord>) =>
  toPromotionItem(
    {
      rewardId: 'R1',
      promotionCode: 'RW-1001',
      name: 'Free Fries',
      type: 'Reward',
      status: 'Active',
      createdDate: secondsAt(2026, 0, 1),
      expiryDate: secondsAt(2026, 6, 18),
      ...changes,
    },
    days,
    [],
  );

test.each([
  ['has passed', secondsAt(2026, 6, 14, 23), false, 'Valid until 14/07/26'],
  ['is today', secondsAt(2026, 6, 15, 1), true, 'Expiring today'],
  ['is tomorrow', secondsAt(2026, 6, 16, 23), true, 'Expires in 1 day'],
  ['is near', secondsAt(2026, 6, 18), true, 'Expires in 3 days'],
  ['is near, as a text', '2026-07-18', true, 'Expires in 3 days'],
  ['is the last one marked', secondsAt(2026, 6, 22), true, 'Expires in 7 days'],
  ['is far', secondsAt(2026, 6, 25), false, 'Valid until 25/07/26'],
])('the last day %s', (_, expiryDate, isExpiring, expirationText) => {
  expect(item({ expiryDate })).toMatchObject({ isExpiring, expirationText });
});

test.each([
  ['today', secondsAt(2026, 6, 15), true],
  ['late on the first day that counts', secondsAt(2026, 6, 8, 23, 30), true],
  ['early on the first day that counts', secondsAt(2026, 6, 8, 0, 10), true],
  ['a day before that', secondsAt(2026, 6, 7, 23, 59), false],
  ['tomorrow', secondsAt(2026, 6, 16), false],
])('made %s', (_, createdDate, isNew) => {
  expect(item({ createdDate }).isNew).toBe(isNew);
});

test.each([
  ['by till item', '1190', null, true],
  ['by content id', '1', 77, true],
  ['by content id alone, where there is one', '1190', '78', false],
  ['without an id', null, undefined, false],
])('found in the menu %s', (_, productId, cmsProductId, isInMenu) => {
  const menu = [{ posItemId: '1190', productId: 77 }];
  expect(getIsInMenu(productId, cmsProductId, menu)).toBe(isInMenu);
  expect(getIsInMenu(productId, cmsProductId, undefined)).toBe(false);
});

test('rewards: new ones first, the latest in front, then those that expire soonest', () => {
  const made = (name: string, createdDay: number, expiryDay: number) =>
    item({
      name,
      createdDate: secondsAt(2026, 6, createdDay),
      expiryDate: secondsAt(2026, 6, expiryDay),
    });
  const rewards = [made('d', 1, 20), made('b', 13, 30), made('c', 2, 16), made('a', 14, 31)];
  expect(rewards.sort(sortRewards).map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd']);
});

test('offers: in their order, then those valid longest', () => {
  const made = (name: string, sortOrder: number | undefined, expiryDay: number) =>
    item({ name, type: 'Promotion', sortOrder, expiryDate: secondsAt(2026, 6, expiryDay) });
  const offers = [made('d', 0, 16), made('b', 2, 17), made('c', undefined, 20), made('a', 1, 16)];
  expect(offers.sort(sortOffers).map(({ name }) => name)).toEqual(['a', 'b', 'c', 'd']);
});
