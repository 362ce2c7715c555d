/*
 * Slides its children down from under the header and back up, driven by one boolean. A change of
 * it starts a spring on a shared value, which the animated style turns into a vertical shift.
 */
import { useEffect, type ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type WithSpringConfig,
} from 'react-native-reanimated';

import { HEADER_HEIGHT } from '#/screens/finder/SearchHeader';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  children: ReactNode;
  isSlideDownDisplayed: boolean;
  springConfig?: WithSpringConfig;
  style?: StyleProp<ViewStyle>;
};

/** A panel that comes down from behind the search header. */
export function SlideDownContainer({ children, isSlideDownDisplayed, springConfig, style }: Props) {
  // In percent of the panel's height.
  const hidden = useSharedValue(isSlideDownDisplayed ? 0 : 100);

  // Clamping comes last so that a caller's config can't turn it off; a spring that overshot would
  // open a gap below the header.
  useEffect(() => {
    const config = { ...springConfig, overshootClamping: true };
    hidden.set(withSpring(isSlideDownDisplayed ? 0 : 100, config));
  }, [hidden, isSlideDownDisplayed, springConfig]);

  // At 100 the panel is moved up by its whole height, at 0 it is in place. Percentages spare
  // measuring the children.
  const sliding = useAnimatedStyle(() => ({
    transform: [{ translateY: `${-hidden.get()}%` }],
  }));

  // The children stay mounted while hidden, so touches and screen readers are kept out here.
  return (
    <Animated.View
      aria-hidden={!isSlideDownDisplayed}
      pointerEvents={isSlideDownDisplayed ? 'auto' : 'none'}
      // Also keeps the Tab key out in browsers; phones ignore `inert`.
      {...{ inert: !isSlideDownDisplayed }}
      style={[styles.panel, style, sliding]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    top: HEADER_HEIGHT,
    left: 0,
    right: 0,
    backgroundColor: colors.white,
  },
});
