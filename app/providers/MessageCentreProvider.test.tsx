import { act, renderHook, waitFor } from '@testing-library/react-native';
import Constants from 'expo-constants';
import type { PropsWithChildren } from 'react';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import { useUser } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { marketingSdk } from '#/core/platform/sdks/marketingSdk';
import { ContentCardsProvider } from '#/providers/ContentCardsProvider';
import { MessageCentreProvider, useMessageCentre } from '#/providers/MessageCentreProvider';

import { MemberApp } from '../../jest/MemberApp';
import { openServices } from '../../jest/openServices';
import { signIn } from '../../jest/signIn';
import { syncedConfig } from '../../jest/syncedConfig';
import { message } from '../../sandbox/data/contentCards';

const CARDS = '/dev/marketing/cards';

const sandbox = openServices();

beforeAll(() => {
  Object(Constants.expoConfig?.extra).MARKETING_URL = `${sandbox.origin}/dev/marketing`;
});
beforeEach(async () => {
  sandbox.control.world().contentCards.M1001 = [
    message('old', -3),
    message('new', -1),
    message('read', -2, { clicked: true }),
    message('by mail', 0, { extras: { channel: 'email', screen: 'messageCentre' } }),
    message('at home', 0, { extras: { channel: 'app', screen: 'home' } }),
  ];
  await signIn(sandbox);
});
afterEach(() => {
  act(() => void store.dispatch(userSlice.logout()));
  // The SDK remembers what the last member has read for as long as the app runs.
  marketingSdk.changeUser('');
});

const badge = () => tabIndicatorsSlice.getTabIndicators(store.getState()).TabMore;

/** The inbox as the screens read it. `seen` lists the member and message count of each drawing. */
async function openInbox(features = { messageCentre: 'true' }) {
  const seen: [member: string | undefined, messages: number | undefined][] = [];
  const wrapper = ({ children }: PropsWithChildren) => (
    <MemberApp>
      <ConfigContext value={syncedConfig({}, features)}>
        <ContentCardsProvider brazeDelay={0}>
          <MessageCentreProvider>{children}</MessageCentreProvider>
        </ContentCardsProvider>
      </ConfigContext>
    </MemberApp>
  );
  const { result: inbox } = renderHook(
    () => {
      const value = useMessageCentre();
      seen.push([useUser().user?.externaluserid, value.messages?.length]);
      return value;
    },
    { wrapper },
  );
  await waitFor(() => expect(inbox.current.messages).toHaveLength(3));
  const ids = () => inbox.current.messages?.map(({ id }) => id);
  return { inbox, ids, seen };
}

/** Requests the cards again and waits for the service's answer. */
async function refresh(inbox: { current: ReturnType<typeof useMessageCentre> }) {
  const before = sandbox.control.requests(CARDS).length;
  await act(() => inbox.current.refreshMessages());
  await waitFor(() => expect(sandbox.control.requests(CARDS).length).toBeGreaterThan(before));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
}

test('read and deleted messages stay so, even if a refresh doesn’t know of it yet', async () => {
  const { inbox, ids } = await openInbox();
  expect(ids()).toEqual(['new', 'read', 'old']);
  expect([inbox.current.count, badge()]).toEqual([2, 2]);

  sandbox.control.addFault({ path: CARDS, method: 'POST', times: 9, drop: 'request' });
  act(() => inbox.current.onPressMessage('new'));
  expect([inbox.current.count, badge()]).toEqual([1, 1]);
  act(() => inbox.current.onDeleteMessage('old'));
  expect([inbox.current.count, badge()]).toEqual([0, null]);

  sandbox.control.world().contentCards.M1001.push(message('newest', 0));
  await refresh(inbox);
  expect(ids()).toEqual(['newest', 'new', 'read']);
  expect([inbox.current.count, badge()]).toEqual([1, 1]);
});

test('without the feature there is a count but no badge', async () => {
  const { inbox } = await openInbox({ messageCentre: 'false' });
  expect([inbox.current.count, badge()]).toEqual([2, null]);
});

test.each([
  ['a failed request', () => sandbox.control.addFault({ path: CARDS, answer: { status: 500 } })],
  [
    'a card that nobody has addressed',
    () => Reflect.deleteProperty(sandbox.control.world().contentCards.M1001[0], 'extras'),
  ],
])('%s leaves the inbox as it was', async (_, spoil) => {
  const { inbox, ids } = await openInbox();
  spoil();
  await refresh(inbox);
  expect(ids()).toEqual(['new', 'read', 'old']);
});

test('late messages for the previous member never show', async () => {
  const { inbox, ids, seen } = await openInbox();
  sandbox.control.addFault({ path: CARDS, delay: 300 });
  await refresh(inbox);
  act(() => void store.dispatch(userSlice.logout()));
  expect([inbox.current.count, badge()]).toEqual([0, null]);

  await signIn(sandbox, 2);
  await waitFor(() => expect(ids()).toEqual(['MC-40']));
  await act(() => new Promise((resolve) => setTimeout(resolve, 400)));
  expect(ids()).toEqual(['MC-40']);
  const strangers = seen.filter(([member, count]) => member !== 'M1001' && count === 3);
  expect(strangers).toEqual([]);
});
