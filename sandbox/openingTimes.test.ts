import { openingTimeNow } from './openingTimes';

const lateFriday = {
  type: 'Delivery',
  friday: { open: 1800, close: 200 },
  saturday: { open: 1200, close: 1230 },
  tuesday: { open: 0, close: 2359 },
};

afterEach(() => jest.useRealTimers());

test.each([
  ['before it opens', '2026-06-05T16:45:00Z', { isOpen: false, isOpeningVerySoon: true }],
  ['in the evening, by the local clock', '2026-06-05T17:00:00Z', { isOpen: true }],
  ['past midnight', '2026-06-06T00:30:00Z', { isOpen: true, isClosingSoon: true }],
  ['at closing time', '2026-06-06T01:00:00Z', { isOpen: false, openTime: '12:00' }],
  ['in the last minute of a whole day', '2026-06-09T22:59:30Z', { isOpen: true }],
  ['on a day without hours', '2026-06-07T18:00:00Z', { isOpen: false }],
])('%s', (_, now, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  expect(openingTimeNow(lateFriday, 'GB')).toMatchObject(expected);
});
