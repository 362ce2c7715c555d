import { StyleSheet, View, type ViewProps } from 'react-native';

import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** The background of a button that stays at the bottom while the screen scrolls behind it. */
export function ButtonBar({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.bar, style]} />;
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    zIndex: 1,
    paddingTop: spacing.xSmall,
    paddingBottom: 10,
    paddingHorizontal: '5%',
    backgroundColor: colors.white,
    boxShadow: `0px -2px 6px ${hexToRgba(colors.primary, 0.12)}`,
  },
});
