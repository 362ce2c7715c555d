import { createContext, useContext, useRef, useState } from 'react';
import type { PropsWithChildren, RefObject } from 'react';
import type { ScrollView, View } from 'react-native';

const GAP_ABOVE = 16;

type LoyaltyScroll = {
  /** Of the reward or offer that is being revealed. */
  highlightPromotionCode?: string;
  setHighlightPromotionCode: (code?: string) => void;
  /** The tile that is being revealed, and the list that moves to it. */
  tileRef?: RefObject<View | null>;
  scrollViewRef?: RefObject<ScrollView | null>;
  contentRef?: RefObject<View | null>;
  /** Brings the tile into view, if there is one. */
  highlightPromotion: () => void;
};

const LoyaltyScrollContext = createContext<LoyaltyScroll>({
  setHighlightPromotionCode() {},
  highlightPromotion() {},
});

export const useLoyaltyScrollAnimation = () => useContext(LoyaltyScrollContext);

/** Holds the code of the reward or offer to reveal, until its tile has done so. */
export function LoyaltyScrollProvider({
  promotionCode,
  children,
}: PropsWithChildren<{ promotionCode?: string }>) {
  const tileRef = useRef<View>(null);
  const scrollViewRef = useRef<ScrollView>(null);
  const contentRef = useRef<View>(null);
  const [highlightPromotionCode, setHighlightPromotionCode] = useState(promotionCode);

  const [followed, setFollowed] = useState(promotionCode);
  if (promotionCode !== followed) {
    setFollowed(promotionCode);
    setHighlightPromotionCode(promotionCode);
  }

  function highlightPromotion() {
    if (!contentRef.current) return;
    tileRef.current?.measureLayout(contentRef.current, (_x, y) =>
      scrollViewRef.current?.scrollTo({ y: y - GAP_ABOVE, animated: true }),
    );
  }

  return (
    <LoyaltyScrollContext
      value={{
        highlightPromotionCode,
        setHighlightPromotionCode,
        tileRef,
        scrollViewRef,
        contentRef,
        highlightPromotion,
      }}
    >
      {children}
    </LoyaltyScrollContext>
  );
}
