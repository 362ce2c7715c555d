import { StyleSheet, View, type ViewProps } from 'react-native';

import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';

/** A column with space at its left. */
export function VerticalContainer({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.fixed, computed, style]} />;
}

const styles = StyleSheet.create({ fixed: { marginLeft: 20 } });
