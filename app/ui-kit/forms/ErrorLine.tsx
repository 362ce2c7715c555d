import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text, type TextProps } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

const iconSizes = { alertCircle: 18, newErrorOutline: 20 } as const;

type Props = ViewProps &
  Pick<TextProps, 'type' | 'fontWeight'> & {
    icon?: keyof typeof iconSizes;
  };

/** The red line that tells why a form can't go on; `FormFieldError` is the one of a field. */
export function ErrorLine({
  icon = 'alertCircle',
  type = 'mediumBold',
  fontWeight,
  style,
  children,
  ...row
}: Props) {
  return (
    <View role="alert" {...row} style={[styles.row, style]}>
      <Icon name={icon} colorName="error" size={iconSizes[icon]} />
      <Text type={type} fontWeight={fontWeight} color="error" style={styles.text}>
        {children}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
  text: { flex: 1 },
});
