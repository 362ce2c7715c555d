import { StyleSheet, TextInput, View, type ViewProps } from 'react-native';

import { getSearchFontSize, plainField } from '#/ui-kit/components/inputs/inputStyles';
import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { colors, fonts, spacing } from '#/ui-kit/theme/theme';

/** The rounded box of a search field. */
export function RoundedInputContainer({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.container, computed, style]} />;
}

export function RoundedInputText({ style, ...props }: PlatformTextInputProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return (
    <TextInput
      placeholderTextColor={colors.inactiveGray}
      // Larger texts don't fit into the box.
      maxFontSizeMultiplier={2}
      {...rest}
      style={[styles.text, computed, style]}
    />
  );
}

export function RoundedSearchTownContainer({ style, ...props }: ViewProps & SpaceProps) {
  return <RoundedInputContainer {...props} style={[styles.townContainer, style]} />;
}

export function RoundedSearchTownInputText({ style, ...props }: PlatformTextInputProps) {
  return <RoundedInputText {...props} style={[styles.townText, style]} />;
}

const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    height: 36,
    borderRadius: 50,
    borderWidth: 1,
    borderColor: colors.gray,
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
  text: {
    ...plainField,
    flex: 1,
    // Otherwise a browser keeps room for twenty letters, and squeezes the icons.
    minWidth: 0,
    height: 36,
    paddingLeft: spacing.xSmall,
    fontSize: getSearchFontSize(12),
    color: colors.primary,
  },
  townContainer: {
    paddingTop: 25,
    paddingRight: 25,
    paddingBottom: 25,
    paddingLeft: 25,
    borderColor: colors.black,
    borderRadius: 66,
  },
  townText: {
    paddingLeft: 0,
    ...fontStyle(fonts.roboto, 'bold'),
    fontSize: getSearchFontSize(14),
    lineHeight: 20,
    textAlign: 'center',
  },
});
