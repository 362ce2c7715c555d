import { createContext, use, useImperativeHandle, type Ref, type RefObject } from 'react';
import type { TextInput, View } from 'react-native';

/** Scrolls the form until a field is in sight; the frame around the form says how. */
export const FormScrollContext = createContext<(field: View) => void>(() => {});

/** What the form library is given of a field, so that it can lead to the first wrong one. */
export type FieldHandle = { focus: () => void };

/** Lets the form library lead to a field, which may lie outside the screen. */
export function useFieldHandle(
  handle: Ref<FieldHandle> | undefined,
  box: RefObject<View | null>,
  input?: RefObject<TextInput | null>,
) {
  const scrollTo = use(FormScrollContext);
  useImperativeHandle(handle, () => ({
    focus() {
      if (box.current) scrollTo(box.current);
      input?.current?.focus();
    },
  }));
}
