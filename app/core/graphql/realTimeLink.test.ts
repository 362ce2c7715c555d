import type { ApolloLink } from '@apollo/client';
import { RetryLink } from '@apollo/client/link/retry';
import { useSubscription } from '@apollo/client/react';
import { renderHook, waitFor } from '@testing-library/react-native';

import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import { createRealTimeLink } from '#/core/graphql/realTimeLink';
import { memberProfileUpdatedSubscription as profileUpdated } from '#/core/member/memberDocuments';

import { openServices } from '../../../jest/openServices';

const sandbox = openServices();

function connect(...links: ApolloLink[]) {
  const [{ user, permanentToken }] = sandbox.control.world().members;
  const userId = user.externaluserid;
  const link = createRealTimeLink({
    url: `${sandbox.origin}/dev/graphql/member`,
    region: 'eu-west-1',
    auth: { type: 'AWS_LAMBDA', token: permanentToken },
  });
  const publish = (updatedDate?: string) =>
    sandbox.control.publish('member', 'memberProfileUpdated', { userId, payload: { updatedDate } });
  return { client: getGraphQLClient([...links, link]), variables: { userId }, publish };
}

test('a subscription cancelled while it connects ends at the service too', async () => {
  const { client, variables, publish } = connect();
  const profiles = client.subscribe({
    query: profileUpdated,
    variables,
    fetchPolicy: 'no-cache',
  });

  profiles.subscribe(() => {}).unsubscribe();
  // This subscription begins after the other one on the same connection. When it gets data, the
  // other one has begun, too.
  const onData = jest.fn();
  const kept = profiles.subscribe(onData);
  await waitFor(() => {
    publish();
    expect(onData).toHaveBeenCalled();
  });
  await waitFor(() => expect(publish()).toBe(1));

  kept.unsubscribe();
  await waitFor(() => expect(publish()).toBe(0));
});

test('events that come together all arrive', async () => {
  const { client, variables, publish } = connect();
  const arrived: unknown[] = [];
  const { unmount } = renderHook(() =>
    useSubscription(profileUpdated, {
      client,
      variables,
      fetchPolicy: 'no-cache',
      onData: ({ data }) => arrived.push(data.data?.memberProfileUpdated?.payload?.updatedDate),
    }),
  );
  await waitFor(() => expect(publish('first')).toBe(1));

  publish('second');
  publish('third');
  await waitFor(() => expect(arrived).toEqual(['first', 'second', 'third']));
  unmount();
});

test('a subscription that is refused at first calls `onStart` once it is confirmed', async () => {
  const [member] = sandbox.control.world().members;
  const { permanentToken } = member;
  const onLoss = jest.fn(() => {
    member.permanentToken = permanentToken;
    return true;
  });
  const { client, variables } = connect(new RetryLink({ attempts: onLoss, delay: { initial: 1 } }));
  member.permanentToken = 'another';
  const onStart = jest.fn();

  const profiles = client.subscribe({ query: profileUpdated, variables, context: { onStart } });
  const kept = profiles.subscribe(() => {});
  await waitFor(() => expect(onStart).toHaveBeenCalledTimes(1));
  expect(onLoss).toHaveBeenCalledTimes(1);
  kept.unsubscribe();
});
