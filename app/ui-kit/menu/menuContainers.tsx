import { StyleSheet, View, type ViewProps } from 'react-native';

import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { getBoxShadow } from '#/ui-kit/theme/shadows';
import { colors, spacing } from '#/ui-kit/theme/theme';

export type MenuRowProps = {
  /** Leaves out the line below the row. */
  isLastChild?: boolean;
  /** A colour value. */
  backgroundColor?: string;
  onPress?: () => void;
};

/** A row of the menu; all of it can be pressed. */
export function MenuItemListContainer({
  isLastChild = false,
  backgroundColor = 'white',
  ...props
}: Omit<PressableProps, 'style'> & MenuRowProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={[styles.row, !isLastChild && styles.divided, { backgroundColor }]}
    />
  );
}

export function MenuItemImageContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.image, style]} />;
}

export function MenuItemTextContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.texts, style]} />;
}

export function MenuListContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.list, style]} />;
}

export function MenuListTitleContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.title, style]} />;
}

export function MenuListItemsContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.items, style]} />;
}

export function MenuScrollItemsContainer(props: ViewProps) {
  return <MenuListItemsContainer {...props} />;
}

export function MenuContainer(props: ViewProps) {
  return <View {...props} />;
}

export function MenuSectionsContainer(props: ViewProps) {
  return <View {...props} />;
}

export function MenuTitleContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.title, styles.white, style]} />;
}

/** The bar above the menu, under which the menu scrolls away. */
export function MenuHeaderContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.white, styles.header, style]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', width: '100%' },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  image: { alignSelf: 'center' },
  texts: {
    flexShrink: 1,
    paddingTop: spacing.xSmall,
    paddingRight: spacing.large,
    paddingBottom: spacing.xSmall,
    paddingLeft: spacing.large,
  },
  list: { backgroundColor: colors.ivory },
  title: { padding: spacing.medium },
  items: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: colors.white },
  white: { backgroundColor: colors.white },
  header: { zIndex: 2, ...getBoxShadow() },
});
