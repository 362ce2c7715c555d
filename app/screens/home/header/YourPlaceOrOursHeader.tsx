import { useRef, useSyncExternalStore } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { StartOrderRow } from '#/screens/home/StartOrderRow';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  onStartOrder: () => void;
  /** How far the home screen is scrolled. */
  scrollY: Animated.Value;
  /** The strip is in its place from this offset on. */
  startFromY: number;
  /** A live order has taken the strip's place. */
  isHidden?: boolean;
};

export const YourPlaceOrOursHeaderTestId = 'YourPlaceOrOursHeader:AnimatedView';
export const YourPlaceOrOursButtonTestId = 'YourPlaceOrOursHeader:HeaderButton';

/** The strip's height with text of the usual size. */
const HEIGHT = 50;
const SHADOW = 16;
/** The strip begins this far above its place. */
const WAY = 1000;

/** Where the strip moves while the home screen is scrolled. */
export const stripMovement = (startFromY: number): Animated.InterpolationConfigType => ({
  // Without a place to start from, the strip is there as soon as the screen is scrolled.
  inputRange: startFromY > 0 ? [-startFromY, startFromY] : [0, 1],
  outputRange: [-WAY, 0],
  extrapolate: 'clamp',
});

/** Whether anything of the strip shows. Only then may keys and screen readers find it. */
function useIsInSight(scrollY: Animated.Value, startFromY: number) {
  const { fontScale } = useWindowDimensions();
  const offset = useRef(0);
  const seenFrom =
    Math.max(0, startFromY) * (1 - (2 * (HEIGHT * Math.max(1, fontScale) + SHADOW)) / WAY);

  function follow(onChange: () => void) {
    const id = scrollY.addListener(({ value }) => {
      offset.current = value;
      onChange();
    });
    return () => scrollY.removeListener(id);
  }
  return useSyncExternalStore(follow, () => offset.current > seenFrom);
}

/** The way to an order that slides in from under the restaurant's bar. */
export function YourPlaceOrOursHeader({ onStartOrder, scrollY, startFromY, isHidden }: Props) {
  const translateY = scrollY.interpolate(stripMovement(startFromY));
  const isInSight = useIsInSight(scrollY, startFromY);

  return (
    // Clips the strip, which would else cover the greeting while it waits above its place.
    <View style={styles.window}>
      {/* Stays without the strip: on phones, `scrollY` changes only while it moves a view. */}
      <Animated.View style={{ transform: [{ translateY }] }}>
        {isInSight && !isHidden ? (
          <View style={styles.strip} testID={YourPlaceOrOursHeaderTestId}>
            <StartOrderRow
              textColor="primary"
              buttonType="secondary"
              onPress={onStartOrder}
              buttonTestID={YourPlaceOrOursButtonTestId}
            />
          </View>
        ) : null}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  window: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    // Room for the shadow.
    paddingBottom: SHADOW,
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  strip: {
    backgroundColor: colors.white,
    boxShadow: '0px 6px 7.49px rgba(0, 0, 0, 0.37)',
  },
});
