import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import { colors, themeColor, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = Omit<ViewProps, 'color'> & {
  size: number;
  /** Shows a tick instead of the light. */
  checked?: boolean;
  color?: AnyColorName;
  /** The length of each phase of the pulse (on, held, off) in milliseconds. */
  speed?: number;
};

const pulse = {
  from: { opacity: 0 },
  '33.3%': { opacity: 1 },
  '66.7%': { opacity: 1 },
  to: { opacity: 0 },
};

/** A pulsing light that marks a live order. */
export function LiveIndicator({
  size,
  checked,
  color = 'error',
  speed = 500,
  ...viewProps
}: Props) {
  const fill = themeColor(color) ?? colors.error;
  const dotSize = size * 0.6;
  if (checked) {
    return (
      <View {...viewProps} style={{ width: size, height: size }}>
        <Icon name="checkedInTick" size={size} color={fill} />
      </View>
    );
  }
  return (
    <View
      {...viewProps}
      style={[
        styles.ring,
        { width: size, height: size, borderRadius: size / 2, borderColor: fill },
      ]}
    >
      <Animated.View
        style={{
          width: dotSize,
          height: dotSize,
          borderRadius: dotSize / 2,
          backgroundColor: fill,
          animationName: pulse,
          animationDuration: 3 * speed,
          animationTimingFunction: 'linear',
          animationIterationCount: 'infinite',
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', borderWidth: 2 },
});
