import { BottomTabBarHeightContext } from '@react-navigation/bottom-tabs';
import { HeaderHeightContext } from '@react-navigation/elements';
import { use, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';

type Props = { style?: StyleProp<ViewStyle>; children?: ReactNode; testID?: string };

/** The part of a screen that the phone's bars leave free. A header and the tabs keep clear of theirs. */
export function ScreenArea(props: Props) {
  const hasHeader = Boolean(use(HeaderHeightContext));
  const hasTabs = use(BottomTabBarHeightContext) !== undefined;
  const edges: Edge[] = ['left', 'right'];
  if (!hasHeader) edges.push('top');
  if (!hasTabs) edges.push('bottom');
  return <SafeAreaView edges={edges} {...props} />;
}
