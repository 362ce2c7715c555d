import { Platform, StyleSheet, type TextStyle } from 'react-native';

import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import { Text, type TextProps } from '#/ui-kit/components/texts/Text';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors, fonts } from '#/ui-kit/theme/theme';

export const SIDEBAR_WIDTH = 240;
export const SIDEBAR_INNER_WIDTH = 220;
export const SIDEBAR_SHADOW = '4px 4px 9px rgba(0, 0, 0, 0.15)';

/** The sidebar's container, which stays in place while the page scrolls. */
export function SidebarWrapper({ style, ...props }: ViewProps) {
  return <View accessibilityRole="toolbar" {...props} style={[styles.wrapper, style]} />;
}

export function SidebarInner({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.inner, style]} />;
}

export function SidebarHeader({ style, ...props }: ViewProps) {
  return (
    <View accessibilityRole="header" aria-level={2} {...props} style={[styles.header, style]} />
  );
}

export function SidebarList({ style, ...props }: ViewProps) {
  return <View accessibilityRole="menu" {...props} style={[styles.list, style]} />;
}

export function AppScanWrapper({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.appScan, style]} />;
}

export function AppScanIcon({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.appScanIcon, style]} />;
}

export function AppScanTitle({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.appScanTitle, style]} />;
}

export function SidebarItemText({ style, ...props }: TextProps) {
  return <Text {...props} style={[styles.itemText, style]} />;
}

const capitals: TextStyle = { ...fontStyle(fonts.firaExtra, 700), textTransform: 'uppercase' };

const styles = StyleSheet.create({
  wrapper: {
    // React Native's types lack the browsers' "fixed".
    position: Platform.OS === 'web' ? ('fixed' as 'absolute') : 'relative',
    top: 0,
    left: 0,
    right: 'auto',
    margin: 'auto',
    zIndex: 99,
    width: SIDEBAR_WIDTH,
  },
  inner: {
    width: SIDEBAR_INNER_WIDTH,
    borderTopRightRadius: 10,
    backgroundColor: colors.white,
    boxShadow: SIDEBAR_SHADOW,
  },
  header: {
    width: '100%',
    maxHeight: 275,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 45,
    paddingBottom: 45,
  },
  list: { width: '100%', backgroundColor: colors.white },
  appScan: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    marginTop: 40,
    marginBottom: 30,
  },
  appScanIcon: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 15,
    borderRadius: 35,
    backgroundColor: colors.primary,
  },
  appScanTitle: { ...capitals, fontSize: 22, lineHeight: 22 },
  itemText: { ...capitals, fontSize: 20 },
});
