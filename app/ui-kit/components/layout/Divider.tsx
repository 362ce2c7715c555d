import { StyleSheet, View, type ViewProps } from 'react-native';

import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { colors } from '#/ui-kit/theme/theme';

/** A thin grey line across its parent. */
export function Divider({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.fixed, computed, style]} />;
}

const styles = StyleSheet.create({
  fixed: { borderBottomWidth: 1, borderBottomColor: colors.gray },
});
