import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import {
  borderRadius,
  colors,
  spacing,
  type AnyColorName,
  type TypographyName,
} from '#/ui-kit/theme/theme';

type Props = {
  message: string;
  fontType?: TypographyName;
  /** The colour of the icon and the message. */
  colorName?: AnyColorName;
  iconSize?: number;
  textTestID?: string;
};

/** A boxed message that asks for the customer's attention. */
export function ErrorItem({
  message,
  fontType = 'largeSemi',
  colorName = 'error',
  iconSize = 24,
  textTestID,
}: Props) {
  return (
    <View style={styles.box}>
      <View style={styles.icon}>
        <Icon name="information" colorName={colorName} size={iconSize} />
      </View>
      <Text type={fontType} color={colorName} style={styles.message} testID={textTestID}>
        {message}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xSmall,
    padding: 15,
    borderWidth: 1,
    borderColor: colors.secondary,
    borderRadius: borderRadius.small,
    backgroundColor: colors.slightlyDarkError,
  },
  icon: { flexShrink: 0 },
  message: { flexShrink: 1 },
});
