import { gql } from '@apollo/client';
import type { ApolloClient } from '@apollo/client';
import { act, renderHook } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { store } from '#/core/globalStore/store';
import { attachApiAccessTokenContext, AuthTokenType } from '#/core/graphql/authTokens';
import {
  getGraphQLClient,
  useGraphQLClientInstance,
  useGraphQLClientInstanceWithCountryCode,
} from '#/core/graphql/graphQLClients';
import { attachApiAccessTokenLink, attachUserAuthToken, getHttpLink } from '#/core/graphql/links';
import { setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { delay } from '#/core/time/delay';

import { openServices } from '../../../jest/openServices';
import type { Fault } from '../../../sandbox/control';

const PATH = '/dev/graphql/member';

const getAddresses = gql`
  query getAddresses {
    getAddresses {
      addressId
    }
  }
`;
const saveAddress = gql`
  mutation saveAddress {
    saveAddress(input: { addressName: "Home", metadata: "{}" }) {
      addressId
    }
  }
`;

const sandbox = openServices();
let endpoint: string;

beforeAll(() => {
  endpoint = `${sandbox.origin}${PATH}`;
});
beforeEach(async () => {
  const [{ token, permanentToken }] = sandbox.control.world().members;
  await setTokens({ token, permanentToken });
});

const memberClient = () =>
  renderHook(() => useGraphQLClientInstance(endpoint, true)).result.current;
const settled = (answer: Promise<unknown>) =>
  answer.then(
    () => 'answered',
    () => 'failed',
  );
const query = (client: ApolloClient) => settled(client.query({ query: getAddresses }));
const mutate = (client: ApolloClient) => settled(client.mutate({ mutation: saveAddress }));

test.each<[string, typeof query, Omit<Fault, 'path'>, string, number]>([
  ['a mutation whose answer is lost', mutate, { drop: 'answer' }, 'failed', 1],
  ['a mutation that fails', mutate, { answer: { status: 500 } }, 'failed', 1],
  ['a query whose answer is lost', query, { drop: 'answer' }, 'answered', 2],
  ['a query that fails', query, { answer: { status: 500 } }, 'answered', 2],
  ['a query that is refused', query, { answer: { status: 400 } }, 'failed', 1],
  ['a query too many for now', query, { answer: { status: 429 } }, 'answered', 2],
])('%s', async (_, operate, fault, outcome, times) => {
  sandbox.control.addFault({ path: PATH, ...fault });
  expect(await operate(memberClient())).toBe(outcome);
  expect(sandbox.control.requests(PATH)).toHaveLength(times);
});

const refusal = {
  body: { data: null, errors: [{ errorType: 'UnauthorizedException', message: 'No.' }] },
};

test.each([
  ['a refused guest is heard a second time', AuthTokenType.Guest, 200, 1, 'answered', 2],
  ['whatever the status', AuthTokenType.Guest, 401, 1, 'answered', 2],
  ['whose answer is final', AuthTokenType.Guest, 200, 2, 'failed', 2],
  ['a refused member has no session any more', AuthTokenType.User, 200, 1, 'failed', 1],
])('%s', async (_, tokenType, status, refusals, outcome, times) => {
  const emailExists = gql`
    query EmailExists {
      emailExists(emailAddress: "a@example.test") {
        exists
      }
    }
  `;
  const { result } = renderHook(() =>
    useGraphQLClientInstance(endpoint, tokenType === AuthTokenType.User, undefined, tokenType),
  );
  sandbox.control.addFault({ path: PATH, answer: { ...refusal, status }, times: refusals });
  store.dispatch(userSlice.setUser({ externaluserid: 'M1001' }));

  expect(await settled(result.current.query({ query: emailExists }))).toBe(outcome);
  expect(sandbox.control.requests(PATH)).toHaveLength(times);
  await delay(10);
  expect(userSlice.getTokenIsInvalid(store.getState())).toBe(tokenType === AuthTokenType.User);
  store.dispatch(userSlice.logout());
});

test('a mutation is never repeated, as that could place an order twice', async () => {
  const policy = { attempts: { max: 3 }, delay: () => 0 };
  const { result } = renderHook(() => useGraphQLClientInstance(endpoint, true, policy));
  sandbox.control.addFault({ path: PATH, drop: 'answer', times: 9 });

  expect(await query(result.current)).toBe('failed');
  expect(await mutate(result.current)).toBe('failed');
  const sent = sandbox.control.requests(PATH).map(({ body }) => Object(body).operationName);
  expect(sent).toEqual(['getAddresses', 'getAddresses', 'getAddresses', 'saveAddress']);
});

test.each([
  ['mutation', mutate],
  ['query', query],
])('a %s without an answer fails after half a minute', async (_, operate) => {
  const client = memberClient();
  sandbox.control.addFault({ path: PATH, delay: 200, times: 9 });
  const setIntervalOfNode = globalThis.setInterval;
  const limits = jest.spyOn(globalThis, 'setInterval').mockImplementation((end, delay) => {
    expect(delay).toBe(30_000);
    return setIntervalOfNode(end, 10);
  });
  expect(await operate(client)).toBe('failed');
  limits.mockRestore();
  expect(sandbox.control.requests(PATH).length).toBeLessThan(2);
});

test('what is asked before the settings have come is sent once they name the endpoint', async () => {
  const { result, rerender } = renderHook(
    (known: { endpoint?: string }) => useGraphQLClientInstance(known.endpoint, true),
    { initialProps: {} },
  );
  const operations = [query(result.current), mutate(result.current)];
  await delay(50);
  expect(sandbox.control.requests()).toEqual([]);

  rerender({ endpoint });
  expect(await Promise.all(operations)).toEqual(['answered', 'answered']);
  expect(sandbox.control.requests(PATH)).toHaveLength(2);
});

test('another country gets another client, which sends the country to the service', async () => {
  const { result, rerender } = renderHook(() => ({
    plain: useGraphQLClientInstance(endpoint, true),
    inCountry: useGraphQLClientInstanceWithCountryCode(endpoint, true),
  }));
  const before = result.current;
  rerender({});
  expect(result.current.plain).toBe(before.plain);
  expect(result.current.inCountry).toBe(before.inCountry);

  act(() => useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' }));

  expect(result.current.plain).toBe(before.plain);
  expect(result.current.inCountry).not.toBe(before.inCountry);
  await query(result.current.inCountry);
  const [{ headers }] = sandbox.control.requests(PATH);
  const [{ permanentToken }] = sandbox.control.world().members;
  expect(headers).toMatchObject({
    authorization: permanentToken,
    'x-auth': expect.stringMatching(/./),
    'x-codemarket': 'UK',
    'x-countrycode': 'IE',
  });
});

test("an operation can ask for an API access token in place of the member's", async () => {
  const client = getGraphQLClient([
    attachUserAuthToken(),
    attachApiAccessTokenLink(),
    getHttpLink(endpoint),
  ]);
  const plain = { query: getAddresses, fetchPolicy: 'no-cache' } as const;
  const withAccessToken = { ...plain, context: attachApiAccessTokenContext };
  await settled(client.query(plain));
  await settled(client.query(withAccessToken));

  const [{ permanentToken }] = sandbox.control.world().members;
  const [first, second] = sandbox.control.requests(PATH);
  expect(first.headers.authorization).toBe(permanentToken);
  expect(second.headers.authorization).not.toBe(permanentToken);

  sandbox.control.addFault({ path: '/dev/api/v1/util/auth/token', answer: { status: 500 } });
  await expect(client.query(withAccessToken)).rejects.toThrow(
    'Could not fetch access token for request',
  );
});
