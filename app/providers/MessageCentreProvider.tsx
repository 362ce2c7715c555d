import {
  createContext,
  useContext,
  useLayoutEffect,
  useState,
  type PropsWithChildren,
} from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import { useUser } from '#/core/member/UserProvider';
import { announce } from '#/core/platform/screen/announce';
import type { ContentCard } from '#/core/platform/sdks/marketingSdk';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { ContentCardsContext, useBrazeContentCards } from '#/providers/ContentCardsProvider';

type MessageCentreContextValue = {
  /** Sorted by date, the newest first. */
  messages?: ContentCard[];
  /** The number of unread messages. */
  count: number;
  /** Also true until the first messages have arrived. */
  isLoading: boolean;
  onPressMessage: (id: string) => void;
  onImpressionMessage: (id: string) => void;
  onDeleteMessage: (id: string) => void;
  refreshMessages: () => Promise<void>;
};

export const MessageCentreContext = createContext<MessageCentreContextValue>({
  count: 0,
  isLoading: false,
  onPressMessage() {},
  onImpressionMessage() {},
  onDeleteMessage() {},
  refreshMessages: async () => {},
});

export const useMessageCentre = () => useContext(MessageCentreContext);

type Changes = { read: string[]; deleted: string[] };

const noChanges: Changes = { read: [], deleted: [] };

/** Holds the member's inbox, and shows the number of unread messages on the More tab. */
export function MessageCentreProvider({ children }: PropsWithChildren) {
  const { enableMessageCentre } = useConfig();
  const { contentCards: update } = useContext(ContentCardsContext);
  const isSignedIn = Boolean(useUser().user);
  const cards = useBrazeContentCards('messageCentre');
  // The messages that the member has read or deleted since the last update. The next update
  // includes these changes.
  const [noted, setNoted] = useState({ update, ...noChanges });

  const { read, deleted } = noted.update === update ? noted : noChanges;
  const messages = (cards.contentCards ?? [])
    .filter(({ id }) => !deleted.includes(id))
    .map((card) => (read.includes(card.id) ? { ...card, clicked: true } : card))
    .sort((one, other) => other.created - one.created);
  const count = messages.filter(({ clicked }) => !clicked).length;

  function note(change: keyof Changes, id: string) {
    setNoted((last) => {
      const known = last.update === update ? last : { update, ...noChanges };
      return { ...known, [change]: [...known[change], id] };
    });
  }

  const badge = enableMessageCentre && count > 0 ? count : null;
  // A layout effect, so that the badge and the list change together.
  useLayoutEffect(() => {
    store.dispatch(tabIndicatorsSlice.setTabIndicator(ScreenNames.tabMore, badge));
  }, [badge]);

  return (
    <MessageCentreContext
      value={{
        messages,
        count,
        isLoading: cards.isLoading || (isSignedIn && update === null),
        onPressMessage(id) {
          cards.onPressContentCard(id);
          note('read', id);
        },
        onImpressionMessage: cards.onImpressionContentCard,
        onDeleteMessage(id) {
          cards.onDismissContentCard(id);
          note('deleted', id);
          const name = messages.find((message) => message.id === id)?.title;
          if (name) announce(localizeString('accessibility.removed', { name }));
        },
        refreshMessages: cards.refreshCards,
      }}
    >
      {children}
    </MessageCentreContext>
  );
}
