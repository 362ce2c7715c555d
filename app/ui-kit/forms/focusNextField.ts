import type { TextInputProps } from 'react-native';

/** Makes a field's return key focus the next field; the last one submits, or closes the keyboard. */
export function focusNextField<Name extends string>(
  next: Name | undefined,
  setFocus: (name: Name) => void,
  submit?: () => void,
): Pick<TextInputProps, 'returnKeyType' | 'submitBehavior' | 'onSubmitEditing'> {
  if (!next) return submit ? { returnKeyType: 'go', onSubmitEditing: submit } : {};
  return { returnKeyType: 'next', submitBehavior: 'submit', onSubmitEditing: () => setFocus(next) };
}
