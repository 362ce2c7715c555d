/*
 * Checks the expiry and the shown texts of saved cards at fixed moments, apart from the real
 * clock.
 */
import { isCardExpired, mapSavedCard } from '#/payments/savedCards/savedCards';

// `Date.UTC` counts months from 0, so month 3 of '0326' means 1 April 2026, the first expired
// moment. Month 12 rolls over into January. Unreadable dates count as not expired.
test.each([
  ['0326', '2026-03-31T23:59:59Z', false],
  ['0326', '2026-04-01T00:00:00Z', true],
  ['1226', '2026-12-31T23:59:59Z', false],
  ['1226', '2027-01-01T00:00:00Z', true],
  ['1299', '2099-12-31T00:00:00Z', false],
  ['0000', '2026-01-01T00:00:00Z', false],
  ['1320', '2026-01-01T00:00:00Z', false],
  ['120', '2026-01-01T00:00:00Z', false],
  [null, '2026-01-01T00:00:00Z', false],
])('a card good until %s is expired at %s: %s', (endDate, now, isExpired) => {
  expect(isCardExpired(endDate, Date.parse(now))).toBe(isExpired);
});

test('a card shows its date and address as far as they are known', () => {
  const card = { id: 'C1', cardToken: 'T1', cardScheme: 'Visa', cardLastFour: '4242' } as const;
  const billingAddress = { address1: '', address2: null, town: 'Swansea', postCode: 'SA1 1AA' };
  expect(mapSavedCard({ ...card, endDate: '0327', billingAddress }, 0)).toMatchObject({
    endDate: '03/27',
    billingAddress: 'Swansea, SA1 1AA',
  });
  // Three digits are no MMYY, so the date stays empty.
  expect(mapSavedCard({ ...card, endDate: '327' }, 0)).toMatchObject({
    endDate: '',
    billingAddress: '',
  });
});
