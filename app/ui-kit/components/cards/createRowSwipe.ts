import { Animated, PanResponder, type PanResponderGestureState } from 'react-native';

import { deleteButtonWidth } from '#/ui-kit/components/buttons/DeleteButton';

/** How much further a finger goes than the row. */
const friction = 2;

/** The way of one row to the left: it follows a finger or the mouse, then opens or closes. */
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
    // A quick swipe needs no long way.
    settle(progressAt(dx + 50 * vx) > 0.5);
    // A browser reports a press as well when the mouse is let go.
    setTimeout(() => (isMoving = false));
  }

  const { panHandlers } = PanResponder.create({
    // Whatever leads more up or down scrolls the list.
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

  /** A press closes an open row; at the end of a swipe it is none. */
  function press(onPress?: () => void) {
    if (isMoving) return;
    if (isOpen) settle(false);
    else onPress?.();
  }

  return { progress, translateX, settle, press, panHandlers };
}
