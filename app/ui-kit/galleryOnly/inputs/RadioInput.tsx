import { StyleSheet, View, type ViewProps } from 'react-native';

import { getRadioBorderColor, getRadioInnerColor } from '#/ui-kit/components/inputs/inputStyles';
import type { PressableProps } from '#/ui-kit/components/layout/Pressable';
import { ChoiceLabel } from '#/ui-kit/galleryOnly/inputs/ChoiceLabel';
import { ChoicePressable } from '#/ui-kit/galleryOnly/inputs/ChoicePressable';
import { DefaultTheme } from '#/ui-kit/theme/theme';

type MarkProps = ViewProps & { checked?: boolean; disabled?: boolean; error?: boolean };

export function RadioInputField({ checked, disabled, error, style, ...props }: MarkProps) {
  const borderColor = getRadioBorderColor(DefaultTheme, checked, disabled, error);
  return <View {...props} style={[styles.ring, { borderColor }, style]} />;
}

export function RadioInputInner({ checked, style, ...props }: ViewProps & { checked?: boolean }) {
  const backgroundColor = getRadioInnerColor(DefaultTheme, checked);
  return <View {...props} style={[styles.dot, { backgroundColor }, style]} />;
}

type Props = PressableProps & { label?: string; checked?: boolean };

/** A radio button with its label. */
export function RadioInput({ label, checked = false, ...props }: Props) {
  return (
    <ChoicePressable {...props} accessibilityRole="radio" checked={checked}>
      <RadioInputField checked={checked}>
        <RadioInputInner checked={checked} />
      </RadioInputField>
      <ChoiceLabel label={label} />
    </ChoicePressable>
  );
}

const styles = StyleSheet.create({
  ring: {
    width: 24,
    height: 24,
    borderWidth: 1,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    userSelect: 'none',
  },
  dot: { width: 16, height: 16, borderRadius: 8 },
});
