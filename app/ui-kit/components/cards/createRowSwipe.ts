import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';

import { deleteButtonWidth } from '#/ui-kit/components/buttons/DeleteButton';

/** The finger moves this many times as far as the row. */
const friction = 2;

/** Handles the swipe of a row: it follows a finger or the mouse, and then opens or closes. */
export function createRowSwipe(onStart: () => void) {
  /** How far the row is open: 0 closed, 1 open. */
  const progress = new Animated.Value(0);
  const translateX = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0, -deleteButtonWidth],
  });
  let isOpen = false;
  let isMoving = false;

  const progressAt = (dx: number) => Number(isOpen) - dx / friction / deleteButtonWidth;

  function settle(open: boolean) {
    isOpen = open;
    Animated.timing(progress, {
      toValue: Number(open),
      duration: 200,
      useNativeDriver: false,
    }).start();
  }

  function end(_: unknown, { dx, vx }: PanResponderGestureState) {
    // A quick swipe opens or closes the row even over a short distance.
    settle(progressAt(dx + 50 * vx) > 0.5);
    // When the mouse is released, a browser also reports a press.
    setTimeout(() => (isMoving = false));
  }

  const { panHandlers } = PanResponder.create({
    // A mostly vertical movement scrolls the list.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.max(10, Math.abs(dy)),
    onPanResponderGrant: () => {
      isMoving = true;
      onStart();
    },
    onPanResponderMove: (_, { dx }) => progress.setValue(Math.min(Math.max(progressAt(dx), 0), 1)),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: end,
    onPanResponderTerminate: end,
  });

  /** Handles a press: closes an open row; ignored at the end of a swipe. */
  function press(onPress?: () => void) {
    if (isMoving) return;
    if (isOpen) settle(false);
    else onPress?.();
  }

  return { progress, translateX, settle, press, panHandlers };
}
