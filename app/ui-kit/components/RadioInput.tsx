import { StyleSheet, View, type ViewProps } from 'react-native';

import { DefaultTheme } from '../theme/theme';
import { spaceBarPresses } from './browserKeys';
import { ChoiceLabel } from './ChoiceLabel';
import { InputContainer } from './InputContainer';
import { getRadioBorderColor, getRadioInnerColor } from './inputLooks';
import { Pressable, type PressableProps } from './layout/Pressable';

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
    <InputContainer flexDirection="row">
      <Pressable
        flexDirection="row"
        alignItems="center"
        flexShrink={1}
        {...spaceBarPresses}
        {...props}
        accessibilityRole="radio"
        aria-checked={checked}
      >
        <RadioInputField checked={checked}>
          <RadioInputInner checked={checked} />
        </RadioInputField>
        <ChoiceLabel label={label} />
      </Pressable>
    </InputContainer>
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
