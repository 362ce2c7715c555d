import type { TextInputProps } from 'react-native';

/** Makes a field's return key focus the next field. Without a next one it closes the keyboard. */
export function focusNextField<Name extends string>(
  next: Name | undefined,
  setFocus: (name: Name) => void,
): Pick<TextInputProps, 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'> {
  if (!next) return {};
  return { returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(next) };
}
