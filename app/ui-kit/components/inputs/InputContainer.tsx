import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  flexbox,
  space,
  splitStyleProps,
  styleRules,
  type FlexboxProps,
  type SpaceProps,
} from '#/ui-kit/theme/styleProps';
import { spacing } from '#/ui-kit/theme/theme';

type Props = ComponentPropsWithRef<typeof View> &
  SpaceProps &
  Pick<FlexboxProps, 'flex' | 'flexDirection'> & { disableMarginBottom?: boolean };

const rules = styleRules<keyof SpaceProps | 'flex' | 'flexDirection'>(space, {
  flex: flexbox.flex,
  flexDirection: flexbox.flexDirection,
});

/** The full-width box around an input and its label. */
export function InputContainer({ disableMarginBottom, style, ...props }: Props) {
  const [computed, rest] = splitStyleProps(props, rules);
  return (
    <View
      {...rest}
      style={[styles.container, !disableMarginBottom && styles.apart, computed, style]}
    />
  );
}

const styles = StyleSheet.create({
  container: { width: '100%', alignItems: 'center', justifyContent: 'flex-start' },
  apart: { marginBottom: spacing.medium },
});
