import { useImperativeHandle, useRef, type Ref } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

import type { TutorialConfig } from '#/core/assets/parseTutorial';
import { TutorialSlide } from '#/screens/tutorial/TutorialSlide';
import { borderRadius } from '#/ui-kit/theme/theme';

export type TutorialCarouselHandle = { scrollToSlide: (index: number) => void };

type Props = {
  config: TutorialConfig;
  activeIndex: number;
  /** Called for every slide that comes to the front, by swipe or by handle. */
  onSlideChanged: (index: number) => void;
  carouselRef: Ref<TutorialCarouselHandle>;
};

/** The slides of a tutorial, side by side, to be swiped through. */
export function TutorialCarousel({ config, activeIndex, onSlideChanged, carouselRef }: Props) {
  const { tutorialKey, slides, dotConfig } = config;
  const { width } = useWindowDimensions();
  const scrollView = useRef<ScrollView>(null);
  const slideInFront = useRef(0);

  useImperativeHandle(carouselRef, () => ({
    scrollToSlide: (index) => scrollView.current?.scrollTo({ x: index * width, animated: true }),
  }));

  function followScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const index = Math.round(nativeEvent.contentOffset.x / width);
    if (index === slideInFront.current || !slides[index]) return;
    slideInFront.current = index;
    onSlideChanged(index);
  }

  return (
    <View style={styles.carousel}>
      <ScrollView
        ref={scrollView}
        horizontal
        pagingEnabled
        // Lets the keyboard reach the slides.
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={followScroll}
      >
        {slides.map((slide, index) => (
          <View key={`${tutorialKey}-slide-${index}`} style={[styles.slide, { width }]}>
            <TutorialSlide item={slide} />
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {slides.map((_, index) => {
          const { activeFillColor, fillColor } = dotConfig;
          const backgroundColor = index === activeIndex ? activeFillColor : fillColor;
          return <View key={index} style={[styles.dot, { backgroundColor }]} />;
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  carousel: { flex: 8 },
  // Else a browser makes it as high as its content, which then can't be scrolled.
  slide: { maxHeight: '100%' },
  dots: { flexDirection: 'row', justifyContent: 'center', height: 15 },
  dot: {
    width: 12,
    height: 12,
    marginLeft: 5,
    marginRight: 5,
    borderRadius: borderRadius.smallA,
  },
});
