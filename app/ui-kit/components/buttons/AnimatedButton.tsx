import { useState } from 'react';
import { Easing, StyleSheet, View } from 'react-native';
import Animated, { css, linear } from 'react-native-reanimated';

import {
  ButtonContainer,
  type ButtonContainerProps,
} from '#/ui-kit/components/buttons/ButtonContainer';
import { ButtonText } from '#/ui-kit/components/buttons/ButtonText';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { colors, spacing, type ButtonType } from '#/ui-kit/theme/theme';

export type AnimatedButtonProps = Omit<ButtonContainerProps, 'children'> & {
  text?: string;
  /** Shows at the right while the button is active, instead of the icon. */
  extraText?: string;
  isActiveStyle?: boolean;
  icon?: IconName;
  activeType?: ButtonType;
  inactiveType?: ButtonType;
  smallerTick?: boolean;
};

/** The space between the label and the text or icon at its right. */
const GAP = 8;

const bounce = Easing.elastic(1.3);
const samples = Array.from({ length: 25 }, (_, index) => bounce(index / 24));

/** A button whose label makes room for a text or a tick while it is active. */
export function AnimatedButton({
  text,
  extraText,
  isActiveStyle = false,
  icon,
  activeType = 'primary',
  inactiveType = 'secondary',
  smallerTick = false,
  ...containerProps
}: AnimatedButtonProps) {
  const [labelLeft, setLabelLeft] = useState(0);
  const [rowWidth, setRowWidth] = useState(0);
  const [accessoryWidth, setAccessoryWidth] = useState(0);
  const type = isActiveStyle ? activeType : inactiveType;
  return (
    <ButtonContainer {...containerProps} type={type} size="normal" disabled={false}>
      <View
        onLayout={({ nativeEvent }) => setRowWidth(nativeEvent.layout.width)}
        style={styles.row}
      >
        <Animated.View
          // `onLayout` ignores the slide, so this is always the label's position at rest.
          onLayout={({ nativeEvent }) => setLabelLeft(nativeEvent.layout.x)}
          style={[
            styles.label,
            slide.label,
            isActiveStyle && rowWidth > 0 && { maxWidth: rowWidth - accessoryWidth - GAP },
            { transform: [{ translateX: isActiveStyle ? -labelLeft : 0 }] },
          ]}
        >
          <ButtonText type={type}>{text}</ButtonText>
        </Animated.View>
        {isActiveStyle ? (
          <View
            onLayout={({ nativeEvent }) => setAccessoryWidth(nativeEvent.layout.width)}
            style={styles.accessory}
          >
            {extraText ? (
              <ButtonText type={type}>{extraText}</ButtonText>
            ) : icon ? (
              <Icon name={icon} color={colors.white} size={smallerTick ? 14 : 20} />
            ) : null}
          </View>
        ) : null}
      </View>
    </ButtonContainer>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: spacing.xLarge,
    marginRight: spacing.xLarge,
  },
  // A long text wraps to a second line.
  label: { flexShrink: 1 },
  accessory: { position: 'absolute', right: 0 },
});

const slide = css.create({
  label: {
    transitionProperty: 'transform',
    transitionDuration: 500,
    transitionTimingFunction: linear(...samples),
  },
});
