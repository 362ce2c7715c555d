import { Keyboard, StyleSheet, Text } from 'react-native';

import { LoadingButtonText } from '#/ui-kit/components/buttons/LoadingButtonText';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { borderRadius, colors, fonts, type ColorName } from '#/ui-kit/theme/theme';

export const testIDs = {
  pressable: 'pressable',
} as const;

type Props = {
  onPress: () => void;
  text: string;
  isLoading?: boolean;
  loadingText?: string;
  isDisabled?: boolean;
  /** Only changes the colour: an invalid form can still be submitted, which shows its errors. */
  isValid?: boolean;
  textColor?: ColorName;
  invalidBackgroundColor?: ColorName;
  validBackgroundColor?: ColorName;
  loadingBackgroundColor?: ColorName;
  buttonSize?: string;
  testID?: string;
};

/** The submit button of a form. */
export function FormButton({
  onPress,
  text,
  isLoading = false,
  loadingText,
  isDisabled = false,
  isValid = false,
  textColor = 'white',
  invalidBackgroundColor = 'oxbowBlack',
  validBackgroundColor = 'secondary',
  loadingBackgroundColor = 'disabled',
  buttonSize = 'large',
  testID = testIDs.pressable,
}: Props) {
  const isLarge = buttonSize === 'large';
  const textStyle = [
    styles.text,
    isLarge && styles.largeText,
    // White can't be read on the grey of a loading button.
    { color: isLoading ? colors.primary : colors[textColor] },
  ];

  function backgroundColor() {
    if (isLoading) return colors[loadingBackgroundColor];
    return colors[isValid ? validBackgroundColor : invalidBackgroundColor];
  }

  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isLoading}
      aria-disabled={isDisabled}
      onPress={() => {
        Keyboard.dismiss();
        if (!isLoading && !isDisabled) onPress();
      }}
      style={[styles.button, isLarge && styles.large, { backgroundColor: backgroundColor() }]}
      pressStyle={!isLoading && !isDisabled && styles.pressed}
      testID={testID}
    >
      {isLoading ? (
        <LoadingButtonText
          loadingText={loadingText}
          spinnerColor="primary"
          textProps={{ style: textStyle }}
        />
      ) : (
        <Text style={textStyle}>{text}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    justifyContent: 'center',
    minHeight: 32,
    padding: 14,
    borderRadius: borderRadius.xl,
  },
  large: { minHeight: 52 },
  pressed: { opacity: 0.8 },
  text: { ...fontStyle(fonts.roboto, 'bold'), fontSize: 12, textAlign: 'center' },
  largeText: { fontSize: 16 },
});
