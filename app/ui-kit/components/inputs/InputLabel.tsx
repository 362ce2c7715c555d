import { useState } from 'react';
import { StyleSheet, Text, type TextProps } from 'react-native';
import Animated, { css, useReducedMotion } from 'react-native-reanimated';

import { getFontSize, getInputColor, inputFont } from '#/ui-kit/components/inputs/inputStyles';
import { colors, DefaultTheme } from '#/ui-kit/theme/theme';

type BaseProps = TextProps & { disabled?: boolean; error?: boolean };

export function BaseInputLabel({ disabled, error, style, ...props }: BaseProps) {
  const color = getInputColor(DefaultTheme, disabled, error);
  return <Text {...props} style={[styles.label, { color }, style]} />;
}

type Props = BaseProps & {
  /** Whether the label is above the field, to make room for a text. */
  isInputActive?: boolean;
  /** Whether the label is the field's placeholder until the field is used. */
  isPlaceHolder?: boolean;
};

/** The label of an input. */
export function InputLabel({ isInputActive = false, isPlaceHolder = false, ...props }: Props) {
  if (isPlaceHolder) return <FloatingLabel isUp={isInputActive} {...props} />;
  // A label that doesn't move keeps its colour when the field is invalid.
  return <BaseInputLabel {...props} error={false} />;
}

function FloatingLabel({ isUp, error, disabled, style, ...props }: BaseProps & { isUp: boolean }) {
  // False at first, so that the label of a filled field also starts in the field and moves up.
  const [isDrawn, setIsDrawn] = useState(false);
  const isStill = useReducedMotion();
  return (
    <Animated.Text
      {...props}
      onLayout={() => setIsDrawn(true)}
      style={[
        styles.label,
        !isStill && slide.label,
        isUp && isDrawn ? styles.up : styles.down,
        error && styles.invalid,
        style,
      ]}
    />
  );
}

const labelSize = getFontSize('label');
const smallSize = 12;

const styles = StyleSheet.create({
  label: { ...inputFont, fontSize: labelSize, alignSelf: 'flex-start', zIndex: 0 },
  down: {
    color: colors.primary,
    fontSize: labelSize,
    marginBottom: 0,
    transform: [{ translateY: 30 }],
  },
  up: {
    color: '#666666',
    fontSize: smallSize,
    marginBottom: labelSize - smallSize + 1,
    transform: [{ translateY: 0 }],
  },
  invalid: { color: colors.error },
});

const slide = css.create({
  label: {
    transitionProperty: ['color', 'fontSize', 'marginBottom', 'transform'],
    transitionDuration: 150,
    transitionTimingFunction: 'ease-in-out',
  },
});
