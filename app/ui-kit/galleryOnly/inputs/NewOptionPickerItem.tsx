import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  activeTextColor,
  iconActiveColorName,
  indicatorIconColor,
  itemBackgroundColor,
  selectColorName,
  selectIcon,
} from '#/ui-kit/components/choices/optionStyles';
import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import type { IconProps } from '#/ui-kit/components/drawings/Icon';
import { iconContent, ItemIcon } from '#/ui-kit/components/drawings/ItemIcon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { Length } from '#/ui-kit/theme/lengths';
import { styleOf } from '#/ui-kit/theme/styleProps';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = {
  textLeft?: string;
  textRight?: string;
  /** Shows below `textLeft`. */
  children?: ReactNode;
  color?: AnyColorName;
  iconName?: IconProps['name'];
  iconSize?: number;
  iconColor?: AnyColorName;
  selected?: boolean;
  disabled?: boolean;
  backgroundColorName?: AnyColorName;
  borderColorName?: AnyColorName;
  borderWidth?: number;
  ml?: Length;
  mr?: Length;
  pt?: Length;
  pb?: Length;
  onPress?: () => void;
};

/** A row to choose from several, with a coloured bar at the left while it is chosen. */
export function NewOptionPickerItem({
  textLeft,
  textRight,
  children,
  color,
  iconName,
  iconSize = 25,
  iconColor = 'primary',
  selected = false,
  disabled = false,
  backgroundColorName = 'white',
  borderColorName = 'error',
  borderWidth = 1,
  ml = 4,
  mr = 4,
  pt = 2,
  pb = 2,
  onPress,
}: Props) {
  const background = itemBackgroundColor(backgroundColorName);
  const barColor = selectColorName(
    backgroundColorName,
    'error',
    backgroundColorName,
    disabled,
    selected,
  );
  return (
    <RadioPressable
      checked={selected}
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.row,
        styleOf({
          ...{ mt: 2, mb: 2, ml, mr, pt, pb },
          ...{ borderWidth, borderColor: borderColorName },
          ...{ borderLeftWidth: 6, borderLeftColor: barColor },
        }),
        { backgroundColor: background },
      ]}
    >
      <ItemIcon style={styles.icon}>
        {iconContent(selectIcon(disabled, selected), 25, indicatorIconColor(disabled, selected))}
      </ItemIcon>
      <ItemIcon style={styles.icon}>
        {iconContent(iconName, iconSize, iconActiveColorName(iconColor, disabled))}
      </ItemIcon>
      <View style={styles.content}>
        {textLeft ? (
          <Text type="medium" color={activeTextColor(color, disabled)}>
            {textLeft}
          </Text>
        ) : null}
        {children}
      </View>
      {textRight ? (
        <Text type="small" color={activeTextColor(color, disabled)} style={styles.textRight}>
          {textRight}
        </Text>
      ) : null}
    </RadioPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 8,
    boxShadow: '4px 4px 2px rgba(0, 0, 0, 0.1)',
  },
  icon: { paddingLeft: spacing.xSmall },
  textRight: { marginRight: spacing.xSmall },
  content: {
    flex: 1,
    justifyContent: 'center',
    paddingTop: spacing.medium,
    paddingRight: 4,
    paddingBottom: spacing.medium,
    paddingLeft: 4,
  },
});
