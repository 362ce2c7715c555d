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

/** The border of a form field, in the colour of the field's status. */
export function FormFieldBorder({ formStatus, isFocused = false, children, testID }: Props) {
  const [hasFocus, setHasFocus] = useState(false);
  return (
    <View
      onFocus={() => setHasFocus(true)}
      onBlur={() => setHasFocus(false)}
      style={[styles.box, { borderColor: borderColors[formStatus] }]}
      testID={testID}
    >
      {children}
      {(hasFocus || isFocused) && <View style={styles.focusRing} />}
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
  // Inside the border, so that the border still shows the status.
  focusRing: {
    ...StyleSheet.absoluteFill,
    borderWidth: 1,
    borderColor: colors.primary,
    borderRadius: borderRadius.xxsB,
    pointerEvents: 'none',
    zIndex: 3,
  },
});
