import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { FormFieldStatus } from '#/ui-kit/forms/FormHelpers';
import { borderRadius, colors } from '#/ui-kit/theme/theme';

type Props = {
  formStatus: FormFieldStatus;
  /** Whether something around the box has the focus; it notices the focus inside it. */
  isFocused?: boolean;
  children?: ReactNode;
  testID?: string;
};

const borderColors: Record<FormFieldStatus, string> = {
  invalid: colors.error,
  valid: colors.green,
  untouched: colors.lighterGray2,
};

/** The border of a form field, in the colour of the field's status; twice as wide in focus. */
export function FormFieldBorder({ formStatus, isFocused = false, children, testID }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  const isWide = hasFocus || isFocused;
  const borderColor =
    isWide && formStatus === 'untouched' ? colors.primary : borderColors[formStatus];
  return (
    <View
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      style={[styles.box, { borderColor }]}
      testID={testID}
    >
      {children}
      {isWide && <View style={[styles.innerHalf, { borderColor }]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    // Grows with the phone's text size.
    minHeight: 50,
    marginBottom: 1,
    backgroundColor: colors.white,
    borderWidth: 1,
    borderRadius: borderRadius.xs,
  },
  // A wider border would move the text.
  innerHalf: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderRadius: borderRadius.xxsB,
    pointerEvents: 'none',
    zIndex: 3,
  },
});
