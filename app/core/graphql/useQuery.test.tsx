import { act, renderHook, waitFor } from '@testing-library/react-native';
import { StrictMode } from 'react';

import type * as Apollo from '#/core/graphql/apolloClient';
import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { gql } from '#/core/graphql/graphQLDocument';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { useQuery } from '#/core/graphql/useQuery';
import { delay } from '#/core/utils/delay';

import type { Sandbox } from '../../../sandbox/sandbox';
import { startSandbox } from '../../../sandbox/testServer';

const PATH = '/dev/graphql/location';

let mockIsOffline = false;
jest.mock('#/core/graphql/apolloClient', () => {
  if (mockIsOffline) throw new Error('The code could not be loaded');
  return jest.requireActual<typeof Apollo>('#/core/graphql/apolloClient');
});

const findPlace: GraphQLDocument<{ softGeocode: { lat: number } }, { place: string }> = gql`
  query findPlace($place: String!) {
    softGeocode(summaryLine: $place) {
      lat
    }
  }
`;

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

const createClient = () =>
  getGraphQLClient((links) => [
    links.getAuthLink('sandbox-location-key'),
    links.getHttpLink(`${sandbox.origin}${PATH}`),
  ]);

test('asks once when its code comes after all', async () => {
  const client = createClient();
  mockIsOffline = true;
  const { result } = renderHook(
    () => useQuery(findPlace, { client, variables: { place: 'Swansea' } }),
    { wrapper: StrictMode },
  );
  await waitFor(() => expect(result.current.error).toBeDefined());

  mockIsOffline = false;
  await act(() => result.current.refetch());
  expect(result.current).toMatchObject({ loading: false, error: undefined });
  expect(result.current.data?.softGeocode.lat).toBeCloseTo(51.62);
  expect(sandbox.control.requests(PATH)).toHaveLength(1);
});

test.each([
  ['another client', 'Swansea', createClient],
  ['other variables', 'Dublin', undefined],
])('with %s nothing shows of an answer before', async (_, place, createNext) => {
  const answer = (lat: number) => ({ body: { data: { softGeocode: { lat } } } });
  sandbox.control.addFault({ path: PATH, answer: answer(1), delay: 100 });
  sandbox.control.addFault({ path: PATH, answer: answer(2) });
  const drawn: unknown[] = [];
  const client = createClient();
  const { result, rerender } = renderHook(
    (props: { client: typeof client; place: string }) => {
      const query = useQuery(findPlace, {
        client: props.client,
        variables: { place: props.place },
      });
      drawn.push(query.data?.softGeocode.lat);
      return query;
    },
    { initialProps: { client, place: 'Swansea' } },
  );
  await waitFor(() => expect(sandbox.control.requests(PATH)).toHaveLength(1));

  rerender({ client: createNext?.() ?? client, place });
  await waitFor(() => expect(result.current.loading).toBe(false));
  await act(() => delay(150));
  expect(new Set(drawn)).toEqual(new Set([undefined, 2]));
});

test('asked again after a pause, it is loading and no longer failed', async () => {
  sandbox.control.addFault({ path: PATH, answer: { status: 400 } });
  const client = createClient();
  const { result, rerender } = renderHook(
    (skip: boolean) =>
      useQuery(findPlace, {
        client,
        variables: { place: 'Swansea' },
        skip,
        notifyOnNetworkStatusChange: false,
      }),
    { initialProps: false },
  );
  await waitFor(() => expect(result.current.error).toBeDefined());

  rerender(true);
  rerender(false);
  expect(result.current.loading).toBe(true);
  expect(result.current.error).toBeUndefined();
  await waitFor(() => expect(result.current.data?.softGeocode.lat).toBeCloseTo(51.62));
});
