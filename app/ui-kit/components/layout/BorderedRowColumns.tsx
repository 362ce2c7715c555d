import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { RowColumns } from '#/ui-kit/components/layout/RowColumns';
import type { Length } from '#/ui-kit/theme/lengths';
import { borderRadius, spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type ContentInputs = {
  textLeft?: string;
  /** Shows below the text. */
  children?: ReactNode;
  color?: AnyColorName;
  iconName?: IconProps['name'];
  iconSize?: number;
  disabled?: boolean;
};

/** The props that the bordered rows `CtaCard` and `OptionPickerItem` share. */
export type BorderedRowInputs = ContentInputs & {
  ml?: Length;
  mr?: Length;
  pt?: Length;
  pb?: Length;
  pr?: Length;
  testID?: string;
  onPress?: () => void;
};

type Props = ContentInputs & {
  iconColor?: AnyColorName;
  textColumnStyle: StyleProp<ViewStyle>;
};

/** The content of a bordered row: a bold text, and an icon at the right. */
export function BorderedRowColumns({
  textLeft,
  children,
  color,
  iconName,
  iconSize = 35,
  iconColor = 'primary',
  disabled = false,
  textColumnStyle,
}: Props) {
  return (
    <RowColumns
      text={textLeft}
      textType="largeBold"
      textColor={disabled ? 'gray' : color}
      textColumnStyle={textColumnStyle}
      end={
        iconName ? (
          <Icon name={iconName} size={iconSize} colorName={disabled ? 'gray' : iconColor} />
        ) : null
      }
      endColumnStyle={styles.end}
    >
      {children}
    </RowColumns>
  );
}

export const borderedRowStyle: ViewStyle = {
  flexDirection: 'row',
  alignItems: 'center',
  alignSelf: 'stretch',
  borderRadius: borderRadius.xsD,
};

const styles = StyleSheet.create({ end: { width: 44, paddingRight: spacing.xSmall } });
