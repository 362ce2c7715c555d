import { StyleSheet, View, type ViewProps } from 'react-native';

import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';

/** Centres its children on both axes. */
export function CenterContainer({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.fixed, computed, style]} />;
}

const styles = StyleSheet.create({ fixed: { alignItems: 'center', justifyContent: 'center' } });
