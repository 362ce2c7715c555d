import { createContext, use, useImperativeHandle, type Ref, type RefObject } from 'react';
import type { TextInput, View } from 'react-native';

/** Scrolls the form to a field; `FormWrapper` provides it. */
export const FormScrollContext = createContext<(field: View) => void>(() => {});

/** The form library calls `focus` on the first invalid field. */
export type FieldHandle = { focus: () => void };

/** Makes the form library's `focus` scroll to a field and focus it. */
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
