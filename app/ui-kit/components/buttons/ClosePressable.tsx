import type { ViewStyle } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';

/** The pale disc behind a small cross. */
export const closeDisc: ViewStyle = {
  width: 28,
  height: 28,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: 14,
  backgroundColor: '#ececec',
};

/** The pressable area around a cross that closes something. */
export function ClosePressable(props: PressableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('basket.close')}
      hitSlop={8}
      {...props}
    />
  );
}
