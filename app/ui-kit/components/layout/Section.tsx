import { StyleSheet, View, type ViewProps } from 'react-native';

import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import { spacing } from '#/ui-kit/theme/theme';

type Props = ViewProps & SpaceProps & { noPadding?: boolean };

/** A section of a screen, with space at its sides. */
export function Section({ noPadding, style, ...props }: Props) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.section, !noPadding && styles.padded, computed, style]} />;
}

const styles = StyleSheet.create({
  section: { justifyContent: 'center' },
  padded: { paddingLeft: spacing.medium, paddingRight: spacing.medium },
});
