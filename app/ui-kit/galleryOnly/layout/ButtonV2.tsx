import { Keyboard, StyleSheet, Text } from 'react-native';

import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { LoadingButtonText } from '#/ui-kit/components/buttons/LoadingButtonText';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { kitImages } from '#/ui-kit/kitImages';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors, spacing, typography } from '#/ui-kit/theme/theme';

export const ButtonStates = {
  DEFAULT: 'default',
  LOADING: 'loading',
  DISABLED: 'disabled',
} as const;

export const ButtonTypes = {
  PRIMARY: 'primary',
  FACEBOOK: 'facebook',
  APPLE: 'apple',
} as const;

export const testIDs = {
  pressable: 'pressable',
  facebookLogo: 'facebookLogo',
  appleLogo: 'appleLogo',
} as const;

type Props = {
  onPress: () => void;
  state?: (typeof ButtonStates)[keyof typeof ButtonStates];
  text?: string;
  loadingText?: string;
  type?: (typeof ButtonTypes)[keyof typeof ButtonTypes];
};

const logos = {
  facebook: { source: kitImages.facebookLogo, testID: testIDs.facebookLogo },
  apple: { source: kitImages.appleLogo, testID: testIDs.appleLogo },
};

/** A full-width button with a loading state; also used to sign in with another account. */
export function ButtonV2({
  onPress,
  state = 'default',
  text,
  loadingText,
  type = 'primary',
}: Props) {
  const logo = type === 'primary' ? undefined : logos[type];
  const isLoading = state === 'loading';
  const isDisabled = state === 'disabled';
  const look = logo ? styles.social : isDisabled ? styles.disabled : isLoading && styles.loading;
  const labelStyle = [styles.label, (logo || isLoading) && styles.darkLabel];

  function press() {
    Keyboard.dismiss();
    if (!isLoading) onPress();
  }

  return (
    <Pressable
      accessibilityRole="button"
      aria-busy={isLoading}
      disabled={isDisabled}
      onPress={press}
      style={[styles.button, look]}
      testID={testIDs.pressable}
    >
      {logo && !isLoading ? (
        <PlatformImage
          alt=""
          source={logo.source}
          contentFit="contain"
          style={styles.logo}
          testID={logo.testID}
        />
      ) : null}
      {isLoading ? (
        <LoadingButtonText
          loadingText={loadingText}
          spinnerColor="oxbowBlack"
          textProps={{ style: labelStyle }}
        />
      ) : (
        <Text style={labelStyle}>{text}</Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xSmall,
    width: '100%',
    height: 55,
    backgroundColor: colors.secondary,
  },
  social: {
    backgroundColor: colors.transparent,
    borderWidth: 2,
    borderColor: colors.oxbowBlack,
  },
  disabled: { backgroundColor: colors.oxbowBlack },
  loading: { backgroundColor: colors.darkerGray },
  label: {
    ...fontStyle(typography.large.fontFamily, 700),
    textAlign: 'center',
    fontSize: 16,
    lineHeight: 20,
    color: colors.ivory,
  },
  darkLabel: { color: colors.oxbowBlack },
  logo: { width: 21, height: 21 },
});
