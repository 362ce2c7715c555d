/*
 * Runs the saved cards hook against sandboxed services and checks its list, deletions and
 * failures. Before each test the member gets a third card and is signed in; a helper then renders
 * the hook and waits until it has stopped loading. Logged errors are read back from the shared
 * `sdkCalls`.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';

import { openServices } from '../../../jest/openServices';
import { paymentServices } from '../../../jest/paymentServices';
import { signIn } from '../../../jest/signIn';

const PATH = '/dev/graphql/payments';

const sandbox = openServices();

beforeEach(async () => {
  sdkCalls.length = 0;
  const { cards } = sandbox.control.world();
  // The copy needs an id of its own, since cached cards are told apart by it.
  cards.M1001.push({ ...cards.M1001[0], id: 'C3', cardToken: 'card-token-3' });
  await signIn(sandbox);
});

async function showCards(hasSavedCards?: boolean) {
  const wrapper = paymentServices(sandbox, hasSavedCards);
  const { result } = renderHook(useSavedCards, { wrapper });
  await waitFor(() => expect(result.current.savedCardsLoading).toBe(false));
  return {
    result,
    // A function, because `result.current` changes with each render and a stored list would go
    // stale.
    ids: () => result.current.savedCardsResults.map(({ id }) => id),
  };
}
const loggedCodes = () =>
  sdkCalls.flatMap(({ operation, details }) =>
    operation === 'addError' ? [Object(details[3]).native.custom_error_code] : [],
  );

test('a deleted card goes at once; when that fails it is back at its place, without any other', async () => {
  const { result, ids } = await showCards();
  expect(ids()).toEqual(['C1', 'C2', 'C3']);

  const remove = (id: string) => result.current.deleteSavedCard(id);
  const failing = { path: PATH, operation: 'deleteSavedCard', answer: { status: 500 } };
  // Holds the failing answer back until `fail` is called, which leaves time to see the list
  // without both cards.
  const fail = sandbox.control.holdAnswer(failing);
  let deletions: Promise<unknown>;
  // `void` keeps the promise from `act`, which would otherwise wait for deletions whose answer is
  // still held.
  act(() => void (deletions = Promise.all([remove('C2'), remove('C1')])));
  await waitFor(() => expect(ids()).toEqual(['C3']));
  fail();
  await act(() => deletions);

  const { cards } = sandbox.control.world();
  // One deletion fails and the other succeeds, so two of three cards remain. Comparing with the
  // sandbox's own list also checks their order.
  expect(ids()).toEqual(cards.M1001.map(({ id }) => id));
  expect(ids()).toHaveLength(2);
  expect(loggedCodes()).toEqual(['DeleteSavedCardFailure']);
});

test('a list that fails shows no card, and can be asked for again', async () => {
  const { result, ids } = await showCards();
  sandbox.control.addFault({ path: PATH, answer: { status: 500 } });
  act(() => result.current.refreshSavedCards());
  await waitFor(() => expect(result.current.savedCardsError).not.toBeNull());
  expect(ids()).toEqual([]);
  expect(loggedCodes()).toEqual(['GetSavedCardsFailure']);

  // The fault was spent on the first refresh, so this one gets the full list and clears the error.
  act(() => result.current.refreshSavedCards());
  await waitFor(() => expect(ids()).toEqual(['C1', 'C2', 'C3']));
  expect(result.current.savedCardsError).toBeNull();
});

test('nobody is asked for cards outside the roll-out, or before the e-mail address is confirmed', async () => {
  await showCards(false);
  await signIn(sandbox, 0, { checkEmail: false });
  const { result, ids } = await showCards();
  act(() => result.current.refreshSavedCards());
  expect(ids()).toEqual([]);
  // Covers both renders and the refresh: no request may have gone out in either case.
  expect(sandbox.control.requests(PATH)).toEqual([]);
});
