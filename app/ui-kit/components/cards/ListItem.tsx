import { isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { RowColumns } from '#/ui-kit/components/layout/RowColumns';
import { styleOf } from '#/ui-kit/theme/styleProps';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  text?: string;
  /** Drawn under the text. */
  children?: ReactNode;
  color?: AnyColorName;
  backgroundColorName?: AnyColorName;
  borderColorName?: AnyColorName;
  topDivider?: boolean;
  bottomDivider?: boolean;
  iconName?: IconProps['name'];
  iconSize?: number;
  iconColor?: AnyColorName;
  iconHidden?: boolean;
  /** Shows if the icon is hidden. */
  CustomElement?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
  testID?: string;
  pressableTestID?: string;
};

/** One row of a menu, with an arrow at its end. */
export function ListItem({
  text,
  children,
  color,
  backgroundColorName = 'white',
  borderColorName = 'gray',
  topDivider = false,
  bottomDivider = true,
  iconName = 'arrowRight',
  iconSize = 20,
  iconColor = 'primary',
  iconHidden = false,
  CustomElement,
  disabled = false,
  onPress,
  testID,
  pressableTestID,
}: Props) {
  const icon = (
    <Icon name={iconName} size={iconSize} colorName={disabled ? 'disabled' : iconColor} />
  );
  const row = (
    <View
      testID={testID}
      style={[
        styles.row,
        styleOf({
          backgroundColor: backgroundColorName,
          borderColor: borderColorName,
          borderTopWidth: topDivider ? 1 : 0,
          borderBottomWidth: bottomDivider ? 1 : 0,
        }),
      ]}
    >
      <RowColumns
        text={text}
        textType="large"
        textColor={disabled ? 'disabled' : color}
        textColumnStyle={styles.texts}
        end={iconHidden ? isValidElement(CustomElement) && CustomElement : icon}
        endColumnStyle={styles.end}
      >
        {children}
      </RowColumns>
    </View>
  );

  if (!onPress && !disabled) return row;
  return (
    <Pressable
      accessibilityRole="button"
      disabled={disabled}
      onPress={onPress}
      testID={pressableTestID}
    >
      {row}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  texts: {
    paddingTop: spacing.medium,
    paddingRight: spacing.medium,
    paddingBottom: spacing.medium,
    paddingLeft: spacing.medium,
  },
  end: {
    marginRight: spacing.xSmall,
    paddingTop: spacing.xSmall,
    paddingRight: spacing.xSmall,
    paddingBottom: spacing.xSmall,
    paddingLeft: spacing.xSmall,
  },
});
