import { useEffect } from 'react';
import { TextInput } from 'react-native';

import { hasOpenModal } from '#/ui-kit/components/modals/openModals';

/** Gives the keyboard back to the text field in use once a notice that came by itself has gone. */
export function useKeyboardReturn() {
  useEffect(() => {
    // The layer around the notice closes the keyboard after this.
    const field = TextInput.State.currentlyFocusedInput();
    return () => {
      if (!hasOpenModal()) TextInput.State.focusTextInput(field);
    };
  }, []);
}
