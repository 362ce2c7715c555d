import { StyleSheet, View, type ViewProps } from 'react-native';

import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';

/** A row with space around it. */
export function HorizontalContainer({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.fixed, computed, style]} />;
}

const styles = StyleSheet.create({
  fixed: { flexDirection: 'row', marginTop: 50, marginRight: 50, marginBottom: 50, marginLeft: 50 },
});
