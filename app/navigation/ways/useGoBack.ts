import { NavigationContainerRefContext, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';

/** In ms. Who means two steps sees the screen in between first. */
const DOUBLE_TAP_TIME = 500;

/** When a button last led back, for each navigation. */
const lastSteps = new WeakMap<object, number>();

/**
 * What a screen's own button for going back or closing does; `leave` takes the place of the
 * navigator's way. Two quick taps are one step: the second meets the leaving screen, or the next one's
 * button in the same place.
 */
export function useGoBack(leave?: () => void) {
  const navigation = useNavigation();
  const container = useContext(NavigationContainerRefContext) ?? navigation;

  return function goBack() {
    const now = Date.now();
    if (now - (lastSteps.get(container) ?? 0) < DOUBLE_TAP_TIME || !navigation.isFocused()) return;
    lastSteps.set(container, now);
    if (leave) leave();
    else navigation.goBack();
  };
}
