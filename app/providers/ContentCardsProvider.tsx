import {
  createContext,
  useContext,
  useEffect,
  useEffectEvent,
  useState,
  useTransition,
  type PropsWithChildren,
} from 'react';

import { useAskAgain } from '#/core/device/useAskAgain';
import { useLatest } from '#/core/hooks/useLatest';
import { useUser } from '#/core/member/UserProvider';
import { marketingSdk, type ContentCard } from '#/core/platform/sdks/marketingSdk';
import { delay } from '#/core/time/delay';

type ContentCardsContextValue = {
  /** In the order of the marketing service; null for a guest, and until the first cards arrive. */
  contentCards: ContentCard[] | null;
  /** Why the last update failed. */
  error: unknown;
  /** Requests the member's cards, which arrive some time after the promise has resolved. */
  refreshCards: () => Promise<void>;
  /** An update is being processed. */
  isLoading: boolean;
};

export const ContentCardsContext = createContext<ContentCardsContextValue>({
  contentCards: null,
  error: false,
  refreshCards: async () => {},
  isLoading: false,
});

type Props = PropsWithChildren<{
  /** How long the marketing SDK needs to switch to another member, in milliseconds. */
  brazeDelay?: number;
}>;

/** Holds the messages that marketing has sent to the member. */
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
        // Throws for a card without `extras`; the list then stays as it was.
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

  // Compared while drawing, so that the cards of the previous member never show.
  const contentCards = update && update.memberId === memberId ? update.cards : null;
  // The SDK keeps its failures to itself.
  useAskAgain(memberId !== undefined && contentCards === null, refreshCards);
  return (
    <ContentCardsContext value={{ contentCards, error, refreshCards, isLoading }}>
      {children}
    </ContentCardsContext>
  );
}

/** The marketing cards for one screen, and functions that report what the member does with them. */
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
