import type { OrderStatusResponse } from '#/orders/orderRecords';
import { awaitOrderStatus } from '#/orders/status/awaitOrderStatus';
import { findCollectOutcome } from '#/orders/status/collectStatus';
import { toVerdict } from '#/orders/status/orderOutcome';

const NOBODY = 'no answer';
const STALLED = 'never answered';

/**
 * Waits while the service gives these answers in turn, then repeats the last one. With `takes`,
 * each answer comes faster than the one before.
 */
async function wait(answers: string[], takes = 0) {
  jest.useFakeTimers();
  const start = Date.now();
  let questions = 0;
  const result = awaitOrderStatus({
    judge: (answer: OrderStatusResponse) => toVerdict(findCollectOutcome(answer)),
    async read() {
      const customerStatus = answers[Math.min(questions, answers.length - 1)];
      questions += 1;
      if (customerStatus === STALLED) return new Promise(() => {});
      if (takes) await new Promise((resolve) => setTimeout(resolve, takes / questions));
      if (customerStatus === NOBODY) throw new Error('Network request failed');
      return { customerStatus };
    },
  }).then((outcome) => ({
    verdict: outcome.verdict,
    seconds: (Date.now() - start) / 1000,
  }));

  await jest.advanceTimersByTimeAsync(70_000);
  const asked = questions;
  await jest.advanceTimersByTimeAsync(10_000);
  expect(questions).toBe(asked);
  return result;
}

afterEach(() => jest.useRealTimers());

test.each<[string, string[], number, object]>([
  ['taken', ['Pending', 'Pending', 'Injected'], 0, { verdict: 'success', seconds: 4 }],
  ['taken before the first question', ['Injected'], 0, { verdict: 'success', seconds: 0 }],
  ['taken after a gap', ['Pending', NOBODY, 'Recalled'], 0, { verdict: 'success', seconds: 4 }],
  ['cancelled', ['Pending', 'Cancelled'], 0, { verdict: 'failure', seconds: 2 }],
  ['still under way at the end', ['Pending'], 0, { verdict: 'undecided', seconds: 60 }],
  [
    'taken while nobody could ask',
    [...Array<string>(30).fill(NOBODY), 'Injected'],
    0,
    { verdict: 'success', seconds: 60 },
  ],
  ['never told of', [NOBODY], 0, { verdict: 'unknown', seconds: 60 }],
  [
    'under way when the connection stalled',
    ['Pending', STALLED],
    0,
    { verdict: 'unknown', seconds: 62 },
  ],
  [
    'told of by answers that overtake each other',
    ['Pending', 'Injected', 'Cancelled'],
    5000,
    { verdict: 'success', seconds: 4.5 },
  ],
])('an order %s', async (_, answers, takes, expected) => {
  expect(await wait(answers, takes)).toMatchObject(expected);
});
