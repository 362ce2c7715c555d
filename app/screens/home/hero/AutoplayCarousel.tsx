import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAnimatedReaction, useReducedMotion, useSharedValue } from 'react-native-reanimated';
import type { SharedValue } from 'react-native-reanimated';
import { Carousel, Pagination } from 'react-native-reanimated-carousel';
import type { CarouselPanGesture } from 'react-native-reanimated-carousel';
import { scheduleOnRN } from 'react-native-worklets';

import { CarouselItem } from '#/screens/home/hero/CarouselItem';
import type { HeroCard } from '#/screens/home/hero/heroCards';
import { onBrowserKeyFocus, ownBrowserSwipes } from '#/ui-kit/components/layout/browserKeys';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  items: HeroCard[];
  onItemPressed: (item: HeroCard) => void;
};

/** Milliseconds from one card to the next, and how many of them the change takes. */
const STAY = 5000;
const MOVE = 500;

const animation = { type: 'timing', duration: MOVE } as const;

/** Lets vertical swipes scroll the page. */
function moveSidewaysOnly(gesture: CarouselPanGesture) {
  gesture.config.touchAction = 'pan-y';
  gesture.activeOffsetX([-10, 10]);
}

type AutoplayCardProps = {
  item: HeroCard;
  /** 0 in the middle, 1 or -1 beside it. */
  relativeProgress: SharedValue<number>;
  onItemPressed: Props['onItemPressed'];
  /** Called with true by each card that lies beside the middle. */
  setIsSpread: (isSpread: boolean) => void;
};

function AutoplayCard({ relativeProgress, setIsSpread, ...card }: AutoplayCardProps) {
  const [isShown, setIsShown] = useState(false);
  useAnimatedReaction(
    () => Math.abs(relativeProgress.value) < 0.5,
    (isNear, wasNear) => {
      if (isNear === wasNear) return;
      scheduleOnRN(setIsShown, isNear);
      if (!isNear) scheduleOnRN(setIsSpread, true);
    },
  );
  return <CarouselItem {...card} isShown={isShown} />;
}

/** The cards, moving on by themselves while they are seen, and a dot for each. */
export function AutoplayCarousel({ items, onItemPressed }: Props) {
  const isFocused = useIsFocused();
  const isStill = useReducedMotion();
  const [isInUse, setIsInUse] = useState(false);
  const progress = useSharedValue(0);
  const hasSeveral = items.length > 1;
  // Until the carousel knows its width, all cards lie on top of one another.
  const [isSpread, setIsSpread] = useState(false);

  return (
    <>
      <View
        ref={ownBrowserSwipes}
        {...onBrowserKeyFocus(setIsInUse)}
        style={[styles.cards, hasSeveral && !isSpread && styles.unseen]}
      >
        <Carousel
          data={items}
          // Two cards may have the same picture.
          keyExtractor={({ image }, index) => `${index}:${image}`}
          renderItem={({ item, relativeProgress }) => (
            <AutoplayCard
              item={item}
              relativeProgress={relativeProgress}
              onItemPressed={onItemPressed}
              setIsSpread={setIsSpread}
            />
          )}
          loop={hasSeveral}
          scrollEnabled={hasSeveral}
          autoplay={hasSeveral && isFocused && !isStill && !isInUse}
          autoplayInterval={STAY - MOVE}
          animation={animation}
          progress={progress}
          onConfigurePanGesture={moveSidewaysOnly}
          style={styles.cards}
        />
      </View>
      <View style={styles.dots}>
        <Pagination
          count={items.length}
          progress={progress}
          containerStyle={styles.row}
          dotStyle={dot}
          activeDotStyle={activeDot}
        />
      </View>
    </>
  );
}

const dot = { width: 17, height: 6, borderRadius: 3, backgroundColor: colors.gray };
const activeDot = { backgroundColor: colors.secondary };

const styles = StyleSheet.create({
  cards: { width: '100%', height: '100%' },
  unseen: { opacity: 0 },
  dots: { position: 'absolute', left: 0, right: 0, bottom: -30, alignItems: 'center' },
  row: { gap: 4 },
});
