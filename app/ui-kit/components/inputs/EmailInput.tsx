import { TextInput, type TextInputProps } from '#/ui-kit/components/inputs/TextInput';

/** A text input for an e-mail address. */
export function EmailInput(props: TextInputProps) {
  return (
    <TextInput
      {...props}
      keyboardType="email-address"
      autoCapitalize="none"
      autoCorrect={false}
      autoComplete="email"
    />
  );
}
