import { StyleSheet, Text, View, type TextProps, type ViewProps } from 'react-native';

import {
  getButtonTextStyles,
  type ButtonTextStyleProps,
} from '#/ui-kit/components/buttons/buttonStyles';
import {
  flexbox,
  flexboxRules,
  space,
  splitStyleProps,
  styleRules,
  textLayout,
  type FlexboxProps,
  type SpaceProps,
  type TextLayoutProps,
} from '#/ui-kit/theme/styleProps';
import { spacing } from '#/ui-kit/theme/theme';

type LookProps = SpaceProps & TextLayoutProps & FlexboxProps;

const rules = styleRules<keyof LookProps>(space, textLayout, flexbox);

export type ButtonTextProps = Omit<TextProps, 'disabled'> & LookProps & ButtonTextStyleProps;

/** The label of a button. */
export function ButtonText(props: ButtonTextProps) {
  const { type, size, disabled, fontWeight, icon, style, ...others } = props;
  const [computed, rest] = splitStyleProps(others, rules);
  const look = getButtonTextStyles({ type, size, disabled, fontWeight, icon });
  return <Text {...rest} style={[look, computed, style]} />;
}

/** Spreads several labels across a button. */
export function ButtonTextContainer({ style, ...props }: ViewProps & FlexboxProps) {
  const [computed, rest] = splitStyleProps(props, flexboxRules);
  return <View {...rest} style={[styles.spread, computed, style]} />;
}

const styles = StyleSheet.create({
  spread: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.xSmall,
    paddingLeft: spacing.large,
    paddingRight: spacing.large,
  },
});
