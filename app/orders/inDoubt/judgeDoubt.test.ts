/*
 * Checks `judgeDoubt` for pairs of service answer and reservation at two moments, one on either
 * side of the limit after which a doubt has lasted too long.
 */
import { judgeDoubt } from '#/orders/inDoubt/judgeDoubt';
import type { DoubtedReservation, Verdict } from '#/orders/inDoubt/judgeDoubt';
import type { OrderOutcome } from '#/orders/status/orderOutcome';

test.each<[OrderOutcome | 'unknown', DoubtedReservation, Verdict, Verdict]>([
  // What the services say, the bank's part, and what it means after 14 and after 16 minutes.
  ['unpaid', 'possible', 'perhaps paid', 'unpaid'],
  ['unpaid', 'unlikely', 'unpaid', 'unpaid'],
  ['unpaid', 'made', 'on its way', 'out of time'],
  ['on its way', 'made', 'on its way', 'out of time'],
  ['unknown', 'possible', 'unknown', 'out of time'],
  ['unknown', 'unlikely', 'unknown', 'out of time'],
  ['taken', 'unlikely', 'taken', 'taken'],
  ['failed', 'made', 'failed', 'failed'],
])('%s, with a reservation %s: %s, later %s', (outcome, reservation, early, late) => {
  // With `since` at 0, `now` equals the time gone by: 14 minutes are 840,000 ms, which must not
  // exceed `LONGEST_DOUBT`, while 16 minutes, 960,000 ms, must.
  const judgeAfter = (minutes: number) =>
    judgeDoubt({ reservation, since: 0 }, outcome, minutes * 60_000);
  expect([judgeAfter(14), judgeAfter(16)]).toEqual([early, late]);
});
