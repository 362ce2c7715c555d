import {
  createContext,
  useContext,
  useLayoutEffect,
  useState,
  type PropsWithChildren,
} from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { setTabIndicator } from '#/core/globalStore/tabIndicatorsSlice';
import { useUser } from '#/core/member/UserProvider';
import { speak } from '#/core/platform/screen/speak';
import type { ContentCard } from '#/core/platform/sdks/marketingSdk';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { ContentCardsContext, useBrazeContentCards } from '#/providers/ContentCardsProvider';

type MessageCentreContextValue = {
  /** The newest first. */
  messages?: ContentCard[];
  /** How many of them nobody has opened. */
  count: number;
  /** Also before the first ones have arrived, of which nobody knows how many there are. */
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

/** Keeps the member's inbox, and tells on the More tab how much of it is unread. */
export function MessageCentreProvider({ children }: PropsWithChildren) {
  const { enableMessageCentre } = useConfig();
  const { contentCards: update } = useContext(ContentCardsContext);
  const isSignedIn = Boolean(useUser().user);
  const cards = useBrazeContentCards('messageCentre');
  // What the member has done to the messages of one update; the next one knows of it by itself.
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
  // Before the drawing is seen: the badge and the list change as one.
  useLayoutEffect(() => {
    store.dispatch(setTabIndicator(ScreenNames.tabMore, badge));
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
          if (name) speak(localizeString('accessibility.removed', { name }));
        },
        refreshMessages: cards.refreshCards,
      }}
    >
      {children}
    </MessageCentreContext>
  );
}
