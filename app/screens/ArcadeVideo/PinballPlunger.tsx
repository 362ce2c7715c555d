import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { images } from '#/core/assets/images';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { localizeString } from '#/core/texts/localizeString';
import { onBrowserPress } from '#/ui-kit/components/layout/browserKeys';

type Props = {
  /** Whether the plunger can be pulled; otherwise a clip covers it. */
  isActive: boolean;
  /** Called once for each pull that was not interrupted. */
  onPlungerPulled: () => void;
};

export const testIds = { instruction: 'Image:Instruction' } as const;

/** How far down the plunger goes. */
const BOTTOM_PLUNGER_POSITION = 300;
/** Where it comes to rest after a pull. */
const VIDEO_START_PLUNGER_POSITION = 235;

const spring = { velocity: 1, mass: 0.6, stiffness: 100, damping: 10, overshootClamping: true };

/** The front of the pinball machine, with the plunger that starts the ball. */
export function PinballPlunger({ isActive, onPlungerPulled }: Props) {
  const offset = useSharedValue(0);

  function pull() {
    'worklet';
    offset.set(
      withSpring(BOTTOM_PLUNGER_POSITION, spring, (isDown) => {
        if (!isDown) return;
        offset.set(
          withSpring(VIDEO_START_PLUNGER_POSITION, spring, (isAtRest) => {
            if (isAtRest) scheduleOnRN(onPlungerPulled);
          }),
        );
      }),
    );
  }

  const drag = Gesture.Pan()
    .enabled(isActive)
    .onUpdate(({ translationY }) => {
      if (translationY > 1 && translationY < BOTTOM_PLUNGER_POSITION) offset.set(translationY);
    })
    .onEnd(pull);

  const moved = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        accessibilityRole="button"
        accessibilityLabel={localizeString('accessibility.pullPlunger')}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={pull}
        aria-hidden={!isActive}
        tabIndex={isActive ? 0 : -1}
        {...onBrowserPress(pull)}
        // Browsers would drag the pictures out of the page.
        pointerEvents="box-only"
        style={styles.scene}
      >
        <PlatformImage alt="" source={images.plungerBackground} style={StyleSheet.absoluteFill} />
        <Animated.View style={[styles.plunger, moved]}>
          <PlatformImage alt="" source={images.plunger} style={StyleSheet.absoluteFill} />
        </Animated.View>
        <PlatformImage alt="" source={images.springMask} style={StyleSheet.absoluteFill} />
        <PlatformImage alt="" source={images.arches} style={StyleSheet.absoluteFill} />
        <PlatformImage
          alt=""
          source={images.instructions}
          style={StyleSheet.absoluteFill}
          testID={testIds.instruction}
        />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  scene: { width: '100%', height: '100%', overflow: 'hidden' },
  // Its upper part is hidden in the machine.
  plunger: {
    position: 'absolute',
    left: '38.9%',
    bottom: '54.7%',
    width: '22.2%',
    aspectRatio: 80 / 720,
  },
});
