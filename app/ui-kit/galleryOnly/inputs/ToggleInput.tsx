import type { ReactNode } from 'react';
import { StyleSheet, View, type PressableProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { colors } from '#/ui-kit/theme/theme';

type Props = Omit<PressableProps, 'style' | 'children' | 'onPress'> & {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  trackColorOn?: string;
  trackColorOff?: string;
  circleSize?: number;
  /** Shows inside the moving circle. */
  knob?: ReactNode;
};

/** An on/off switch. */
export function ToggleInput({
  value = false,
  onValueChange,
  trackColorOn = colors.secondary,
  trackColorOff = colors.lightGray,
  circleSize = 40,
  knob = <Knob />,
  ...props
}: Props) {
  return (
    <Pressable
      accessibilityRole="switch"
      aria-checked={value}
      {...spaceBarPresses}
      {...props}
      onPress={() => onValueChange?.(!value)}
      style={{
        width: circleSize * 2,
        alignItems: value ? 'flex-end' : 'flex-start',
        backgroundColor: value ? trackColorOn : trackColorOff,
        borderRadius: circleSize / 2,
      }}
    >
      <View style={[styles.circle, { width: circleSize, height: circleSize }]}>{knob}</View>
    </Pressable>
  );
}

function Knob() {
  return (
    <View style={styles.knob}>
      <Icon name="dragVertical" size={20} colorName="lightGray" />
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  knob: {
    width: 34,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 1,
    paddingLeft: 1,
    backgroundColor: colors.white,
    borderRadius: 17,
    boxShadow: '0px 4px 4px rgba(0, 0, 0, 0.25)',
  },
});
