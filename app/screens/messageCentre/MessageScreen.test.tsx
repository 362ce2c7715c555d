import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useContext } from 'react';
import type { PropsWithChildren } from 'react';
import { create } from 'zustand';

import { links } from '#/core/platform/otherApps/links';
import type { ContentCard } from '#/core/platform/sdks/marketingSdk';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';
import { MessageCentreContext } from '#/providers/MessageCentreProvider';
import { Message } from '#/screens/messageCentre/Message';
import { MessageScreen } from '#/screens/messageCentre/MessageScreen';

import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import { message } from '../../../sandbox/data/contentCards';

const useInbox = create<{ messages: ContentCard[] }>(() => ({ messages: [] }));
const empty = () => useInbox.setState({ messages: [] });

function Inbox({ children }: PropsWithChildren) {
  const outside = useContext(MessageCentreContext);
  const { messages } = useInbox();
  return (
    <MessageCentreContext value={{ ...outside, messages, onDeleteMessage: empty }}>
      {children}
    </MessageCentreContext>
  );
}

const Stack = createNativeStackNavigator({
  screens: {
    [ScreenNames.more]: RoutePlaceholder,
    [ScreenNames.messageCentre]: RoutePlaceholder,
    [ScreenNames.messageScreen]: MessageScreen,
  },
}).getComponent();

test.each([
  ['withdrawn while it is read', [ScreenNames.more, ScreenNames.messageCentre], empty],
  ['opened by a link, and withdrawn', [ScreenNames.more], empty],
  [
    'deleted by the reader',
    [ScreenNames.more, ScreenNames.messageCentre],
    () => fireEvent.press(screen.getByLabelText('Delete')),
  ],
])('a message that is %s leads back to the list', async (_, beneath, take) => {
  useInbox.setState({ messages: [message('MC-1', 0)] });
  const detail = { name: ScreenNames.messageScreen, params: { cardId: 'MC-1' } };
  const routes = [...beneath.map((name) => ({ name })), detail];
  render(
    <Inbox>
      <NavigationContainer ref={navigationRef} initialState={{ routes }}>
        <Stack />
      </NavigationContainer>
    </Inbox>,
  );
  await act(() => delay(0));
  act(take);
  await act(() => delay(0));
  const left = navigationRef.getRootState()?.routes.map(({ name }) => name);
  expect(left).toEqual([ScreenNames.more, ScreenNames.messageCentre]);
});

test.each([
  ['https://vexa.example/terms', 'https://vexa.example/terms'],
  ['/menu', 'doduzar://menu'],
  ['javascript:alert(1)', 'doduzar://javascript:alert(1)'],
])('the button of a message opens %s as %s', (url, address) => {
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  render(<Message isNew card={message('MC-1', 0, { domain: 'Have a look', url })} />);
  fireEvent.press(screen.getByText('Have a look'));
  expect(openURL.mock.calls).toEqual([[address]]);
  openURL.mockRestore();
});
