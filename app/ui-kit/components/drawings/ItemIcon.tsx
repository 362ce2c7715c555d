import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import type { AnyColorName } from '#/ui-kit/theme/theme';

/** Holds a glyph of an option in its middle. */
export function ItemIcon({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.holder, computed, style]} />;
}

/** The glyph of that name, or nothing without one. */
export function iconContent(
  name: IconProps['name'] | undefined,
  size: number,
  colorName: AnyColorName,
) {
  return name ? <Icon name={name} size={size} colorName={colorName} /> : null;
}

const styles = StyleSheet.create({
  holder: { alignItems: 'center', justifyContent: 'center' },
});
