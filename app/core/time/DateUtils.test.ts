import { DateUtils } from '#/core/time/DateUtils';

const moment = Date.UTC(2023, 10, 14, 22, 13, 20);

beforeEach(() => jest.useFakeTimers({ now: moment }));
afterEach(() => jest.useRealTimers());

test('the bounds and the text of a UTC day', () => {
  const end = DateUtils.getEndOfDayUtcMs(moment / 1000);
  expect(end).toBe(Date.UTC(2023, 10, 14, 23, 59, 59, 999));
  expect(DateUtils.getEndOfDayUtcMs('2023-11-14')).toBe(end);
  expect(DateUtils.getEndOfDayUtcMs('2023-11-15T00:30:00+01:00')).toBe(end);

  const start = DateUtils.getStartOfDayUtcMs(end);
  expect(start).toBe(Date.UTC(2023, 10, 14));
  expect(DateUtils.getStartOfDayUtcMs()).toBe(start);
  expect(DateUtils.getEndOfDayUtcFormat(end)).toBe('14/11/23');
  expect(DateUtils.getEndOfDayUtcFormat(start)).toBe('14/11/23');
  expect(DateUtils.getEndOfDayUtcFormat(end, 'DD/MM/YYYY')).toBe('14/11/2023');
});

test('the difference between UTC days is whole, even when the clocks change in between', () => {
  expect(DateUtils.getDifferenceInDays('2026-10-26T00:00Z', '2026-10-24T00:00Z')).toBe(2);
  expect(DateUtils.getDifferenceInDays('2026-03-28T00:00Z', '2026-03-30T23:00Z')).toBe(-2);
});

test.each([
  [0, '00:00'],
  [1, '00:01'],
  [59_999, '01:00'],
  [3_599_001, '01:00:00'],
  [86_400_000, '24:00:00'],
])('%d ms left read %s', (ms, text) => {
  expect(DateUtils.milliToCountdownString(ms)).toBe(text);
});

test('a period ends with its last instant and wraps from Saturday to Sunday', () => {
  expect(DateUtils.isBetweenTimeStamps(moment - 1, moment + 1)).toBe(true);
  expect(DateUtils.isBetweenTimeStamps(moment, moment + 1)).toBe(false);
  expect(DateUtils.isBetweenTimeStamps(moment - 1, moment)).toBe(false);
  expect(DateUtils.isTomorrow(6, 0)).toBe(true);
  expect(DateUtils.isTomorrow(0, 6)).toBe(false);
});

test('a time text means today in the zone, not today in UTC or on the phone', () => {
  // 00:30 on 2 July in London is still 1 July in UTC.
  jest.setSystemTime(Date.UTC(2026, 6, 1, 23, 30));
  const breakfast = { start: '00:15:00', end: '10:30:00' };
  const within = (time: string | number) => DateUtils.isTimeWithinPeriod(time, breakfast);
  expect(within(Date.now())).toBe(true);
  expect(within(Date.now() - 15 * 60_000)).toBe(false);
  expect(within('10:29:59')).toBe(true);
  expect(within('10:30:00')).toBe(false);
  expect(
    DateUtils.isTimeWithinPeriod('1:00 PM', { start: '12:59 PM', end: '1:01 PM' }, 'h:mm A'),
  ).toBe(true);
});

test.each([
  ['DD/MM/YYYY', '02/07/2026'],
  ['MM/YY', '07/26'],
  ['HH:mm [on] DD/MM', '13:05 on 02/07'],
  ['h:mm A', '1:05 PM'],
  ['dddd Do MMM YYYY', 'Thursday 2nd Jul 2026'],
  ['dddd Do MMMM YYYY', 'Thursday 2nd July 2026'],
  ['YYYY-MM-DDTHH:mm:ss', '2026-07-02T13:05:09'],
])('%s writes %s', (pattern, text) => {
  expect(DateUtils.formatDate(new Date(2026, 6, 2, 13, 5, 9), pattern)).toBe(text);
});

test('each day of the month has its English ending', () => {
  const written = [1, 3, 4, 11, 12, 13, 21, 22, 23, 30].map((day) =>
    DateUtils.formatDate(new Date(2026, 6, day), 'Do'),
  );
  expect(written.join(' ')).toBe('1st 3rd 4th 11th 12th 13th 21st 22nd 23rd 30th');
});

test('a time span is in the local time of its zone', () => {
  const span = (start?: string, end?: string) =>
    DateUtils.makeTimeSpan(start, end, DateUtils.getTimezone('ie'));
  expect(span('2026-03-29T00:30Z', '2026-03-29T01:30Z')).toBe('00:30 - 02:30');
  expect(span('2026-03-29T00:30Z')).toBe('');
  expect(DateUtils.getTimezone()).toBe('Europe/London');
  expect(DateUtils.getTimezone('FR')).toBe('Europe/London');
});
