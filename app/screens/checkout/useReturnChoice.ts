import { StackActions, useNavigation } from '@react-navigation/native';
import { useRef } from 'react';

/**
 * Gives what the customer has chosen to the checkout that asked for it and goes back there, past
 * the screens between. Only the first choice counts, however fast the next press comes.
 */
export function useReturnChoice<Choice>(onComplete: (choice: Choice) => void) {
  const { dispatch } = useNavigation();
  const hasChosen = useRef(false);

  return function returnChoice(choice: Choice, report: () => void) {
    if (hasChosen.current) return;
    hasChosen.current = true;
    report();
    onComplete(choice);
    dispatch(StackActions.popToTop());
  };
}
