import { formatDuration, formatEta } from '#/restaurants/hours/formatDuration';

test.each([
  ['1h5m30s', '1h5m30s', '66 mins'],
  ['20m', '35m', '20 – 35 mins'],
  ['2h', '7229s', '120 mins'],
  ['', '35m', ''],
  [undefined, '35m', ''],
  ['20 minutes', '35m', ''],
])('from %j to %j: %j', (begin, end, text) => {
  expect(formatDuration(begin, end)).toBe(text);
});

const MINUTE = 60_000;
const now = new Date(2026, 2, 9, 20, 35).getTime();

test.each([
  ['in half an hour', 30, '21:05'],
  ['in 25 hours', 25 * 60, '21:35 on 10/03'],
  ['half an hour ago', -30, '20:05 on 09/03'],
])('arrives %s', (_, minutes, text) => {
  expect(formatEta(now, now + minutes * MINUTE)).toBe(text);
});
