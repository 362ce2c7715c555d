import { StyleSheet, View, type ViewProps } from 'react-native';

import {
  flexbox,
  layout,
  space,
  splitStyleProps,
  styleRules,
  type FlexboxProps,
  type LayoutProps,
  type SpaceProps,
} from '#/ui-kit/theme/styleProps';
import { colors } from '#/ui-kit/theme/theme';

type LookProps = SpaceProps & FlexboxProps & LayoutProps;

const rules = styleRules<keyof LookProps>(space, flexbox, layout);

/** A row across a card, with its children at both ends. */
export function CardInner({ style, ...props }: ViewProps & LookProps) {
  const [computed, rest] = splitStyleProps(props, rules);
  return <View {...rest} style={[styles.inner, computed, style]} />;
}

const styles = StyleSheet.create({
  inner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignSelf: 'stretch',
    backgroundColor: colors.white,
  },
});
