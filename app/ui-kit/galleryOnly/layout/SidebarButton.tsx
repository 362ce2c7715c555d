import { StyleSheet, type PressableProps } from 'react-native';
import Animated, { css } from 'react-native-reanimated';
import type { ReactNode } from 'react';

import { Pressable } from '#/ui-kit/components/layout/Pressable';
import {
  SIDEBAR_INNER_WIDTH,
  SIDEBAR_WIDTH,
  SidebarItemText,
} from '#/ui-kit/galleryOnly/layout/sidebarParts';
import { colors } from '#/ui-kit/theme/theme';

type Place = { active?: 0 | 1; first?: boolean; last?: boolean };

type Props = Omit<PressableProps, 'children' | 'style'> & Place & { title: string };

/** One item of the `Sidebar`; the active one slides out of it. */
export function SidebarButton({ title, active = 0, first, last, ...pressableProps }: Props) {
  return (
    <SidebarItem active={active} first={first} last={last}>
      <Pressable
        accessibilityRole="button"
        aria-selected={active === 1}
        {...pressableProps}
        style={styles.fill}
      >
        <SidebarItemInner active={active}>
          <SidebarItemText>{title}</SidebarItemText>
        </SidebarItemInner>
      </Pressable>
    </SidebarItem>
  );
}

export function SidebarItem({
  active = 0,
  first,
  last,
  children,
}: Place & { children: ReactNode }) {
  return (
    <Animated.View
      accessibilityRole="menuitem"
      style={[
        styles.item,
        first && styles.first,
        slide.item,
        {
          zIndex: active,
          width: active ? SIDEBAR_WIDTH : SIDEBAR_INNER_WIDTH,
          boxShadow: `${last ? '0px 0px' : '4px 4px'} 9px rgba(0, 0, 0, ${active ? 0.15 : 0})`,
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

export function SidebarItemInner({ active = 0, children }: Place & { children: ReactNode }) {
  return (
    <Animated.View style={[styles.inner, slide.bar, { borderLeftWidth: active ? 10 : 0 }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  item: {
    height: 77,
    borderBottomWidth: 2,
    borderColor: colors.lightGray,
    backgroundColor: colors.white,
  },
  first: { borderTopWidth: 2 },
  fill: { flex: 1 },
  inner: {
    flex: 1,
    alignItems: 'flex-start',
    justifyContent: 'center',
    paddingLeft: 20,
    paddingRight: 20,
    borderLeftColor: colors.secondary,
  },
});

// The order of overlapping items changes at once, everything else is animated.
const slide = css.create({
  item: { transitionProperty: ['width', 'boxShadow'], transitionDuration: 150 },
  bar: { transitionProperty: 'borderLeftWidth', transitionDuration: 150 },
});
