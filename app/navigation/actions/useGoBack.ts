import { NavigationContainerRefContext, useNavigation } from '@react-navigation/native';
import { useContext } from 'react';

/** In ms. Customers who want to go back twice first see the screen in between. */
const DOUBLE_TAP_TIME = 500;

/** When each navigation container last went back. */
const lastSteps = new WeakMap<object, number>();

/**
 * Goes back or closes the screen, for a screen's own button; `leave` replaces the navigator's way
 * back. Two quick taps go back once, as the second tap hits the closing screen or the next screen's
 * button.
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
