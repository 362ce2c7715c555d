import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useState,
  useTransition,
  type PropsWithChildren,
} from 'react';

import { useLatest } from '#/core/hooks/useLatest';
import { useUser } from '#/core/member/UserProvider';
import { marketingSdk, type ContentCard } from '#/core/platform/sdks/marketingSdk';
import { delay } from '#/core/time/delay';

type ContentCardsContextValue = {
  /** In the order of the marketing tool; null for a guest, and before the first ones arrive. */
  contentCards: ContentCard[] | null;
  /** What kept the last update from being taken in. */
  error: unknown;
  /** Asks for the member's cards, which arrive some time after the promise has settled. */
  refreshCards: () => Promise<void>;
  /** An update is being taken in. */
  isLoading: boolean;
};

export const ContentCardsContext = createContext<ContentCardsContextValue>({
  contentCards: null,
  error: false,
  refreshCards: async () => {},
  isLoading: false,
});

type Props = PropsWithChildren<{
  /** How long the marketing SDK needs to change to another member, in milliseconds. */
  brazeDelay?: number;
}>;

/** Keeps what marketing has sent to the member for the app. */
export function ContentCardsProvider({ brazeDelay = 1000, children }: Props) {
  const memberId = useUser().user?.externaluserid;
  const latestMemberId = useLatest(memberId);
  const [update, setUpdate] = useState<{ memberId: string; cards: ContentCard[] } | null>(null);
  const [error, setError] = useState<unknown>(false);
  const [isLoading, startUpdate] = useTransition();

  async function refreshCards() {
    if (!memberId) return;
    marketingSdk.changeUser(memberId);
    await delay(brazeDelay);
    if (latestMemberId() === memberId) marketingSdk.requestContentCardsRefresh();
  }

  const refresh = useEffectEvent(refreshCards);
  useEffect(() => {
    if (!memberId) return;
    void refresh();
    const subscription = marketingSdk.addListener('contentCardsUpdated', ({ cards }) => {
      try {
        // Throws for a card that nobody has addressed: the list then stays as it was.
        const forApp = cards.filter(({ extras }) => extras.channel === 'app');
        startUpdate(() => setUpdate({ memberId, cards: forApp }));
        setError(false);
      } catch (reason) {
        setError(reason);
      }
    });
    return () => {
      subscription.remove();
      setUpdate(null);
    };
  }, [memberId]);

  // Compared here, so that no drawing shows the cards of the member before.
  const contentCards = update && update.memberId === memberId ? update.cards : null;
  return (
    <ContentCardsContext value={{ contentCards, error, refreshCards, isLoading }}>
      {children}
    </ContentCardsContext>
  );
}

/** The cards that marketing has addressed to one screen, and what it wants to hear about them. */
export function useBrazeContentCards(screen: string) {
  const { contentCards, ...context } = useContext(ContentCardsContext);
  return {
    ...context,
    contentCards: contentCards?.filter(({ extras }) => extras.screen === screen) ?? null,
    onPressContentCard: marketingSdk.logContentCardClicked,
    onImpressionContentCard: marketingSdk.logContentCardImpression,
    onDismissContentCard: marketingSdk.logContentCardDismissed,
  };
}
