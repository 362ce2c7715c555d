import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';
import { spaceRules, splitStyleProps, type SpaceProps } from '#/ui-kit/theme/styleProps';
import type { AnyColorName } from '#/ui-kit/theme/theme';

/** Centres the icon of an option. */
export function ItemIcon({ style, ...props }: ViewProps & SpaceProps) {
  const [computed, rest] = splitStyleProps(props, spaceRules);
  return <View {...rest} style={[styles.holder, computed, style]} />;
}

/** The icon of that name; nothing without a name. */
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
