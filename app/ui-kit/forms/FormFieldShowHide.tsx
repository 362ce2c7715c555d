import { StyleSheet, Text } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  showHide: 'Pressable:ShowHide',
} as const;

type Props = { secureTextEntry: boolean; onPasswordToggle?: () => void };

/** Shows or hides the text of a password field. */
export function FormFieldShowHide({ secureTextEntry, onPasswordToggle }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      onPress={onPasswordToggle}
      style={styles.control}
      testID={testIds.showHide}
    >
      <Text allowFontScaling={false} style={styles.text}>
        {`${localizeString(secureTextEntry ? 'forms.show' : 'forms.hide')} `}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  control: {
    alignSelf: 'stretch',
    justifyContent: 'center',
    marginRight: spacing.xSmall,
    paddingLeft: spacing.small,
    paddingRight: spacing.small,
    backgroundColor: colors.white,
    // The field would cut off an outline around it.
    outlineOffset: -4,
    zIndex: 2,
  },
  text: { color: colors.inactiveGray, fontSize: 10 },
});
