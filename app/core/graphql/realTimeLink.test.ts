import { gql } from '@apollo/client';
import { waitFor } from '@testing-library/react-native';

import { createApolloClient } from '#/core/graphql/apolloClient';
import { createRealTimeLink } from '#/core/graphql/realTimeLink';

import type { Sandbox } from '../../../sandbox/sandbox';
import { startSandbox } from '../../../sandbox/testServer';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
afterAll(() => sandbox.close());

test('a subscription cancelled while it connects ends at the service too', async () => {
  const [{ user, permanentToken }] = sandbox.control.world().members;
  const userId = user.externaluserid;
  const link = createRealTimeLink({
    url: `${sandbox.origin}/dev/graphql/member`,
    region: 'eu-west-1',
    auth: { type: 'AWS_LAMBDA', token: permanentToken },
  });
  const profiles = createApolloClient(() => [link]).subscribe({
    query: gql`
      subscription MemberProfileUpdated($userId: ID!) {
        memberProfileUpdated(userId: $userId) {
          userId
        }
      }
    `,
    variables: { userId },
  });
  const publish = () => sandbox.control.publish('member', 'memberProfileUpdated', { userId });

  profiles.subscribe(() => {}).unsubscribe();
  // Begins after the other over the same connection, so once it hears, the other has begun.
  const hear = jest.fn();
  const kept = profiles.subscribe(hear);
  await waitFor(() => {
    publish();
    expect(hear).toHaveBeenCalled();
  });
  await waitFor(() => expect(publish()).toBe(1));

  kept.unsubscribe();
  await waitFor(() => expect(publish()).toBe(0));
});
