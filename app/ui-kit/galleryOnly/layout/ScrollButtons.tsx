import { StyleSheet } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { View, type ViewProps } from '#/ui-kit/components/layout/View';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { colors } from '#/ui-kit/theme/theme';

type Props = ViewProps & {
  disabledUp?: boolean;
  disabledDown?: boolean;
  /** The diameter of each button. */
  size?: number;
  onPressUp?: () => void;
  onPressDown?: () => void;
};

/** Buttons that scroll a long list, for large screens without swiping. */
export function ScrollButtons({
  disabledUp = false,
  disabledDown = false,
  size = 70,
  onPressUp,
  onPressDown,
  ...containerProps
}: Props) {
  return (
    <ScrollButtonsContainer {...containerProps}>
      <ScrollButton
        name="Scroll up"
        icon="collapse"
        size={size}
        disabled={disabledUp}
        onPress={onPressUp}
      />
      <ScrollButton
        name="Scroll down"
        icon="expand"
        size={size}
        disabled={disabledDown}
        onPress={onPressDown}
      />
    </ScrollButtonsContainer>
  );
}

export function ScrollButtonsContainer({ style, ...props }: ViewProps) {
  return <View {...props} style={[styles.container, style]} />;
}

type ScrollButtonProps = {
  name: string;
  icon: IconName;
  size: number;
  disabled: boolean;
  onPress?: () => void;
};

const gap = 18;

export function ScrollButton({ name, icon, size, disabled, onPress }: ScrollButtonProps) {
  const discColor = disabled ? 'lightGray' : 'black';
  const round = { width: size, height: size, borderRadius: size };
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={name}
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, round]}
      pressStyle={styles.pressed}
    >
      {({ pressed }) => (
        <View style={[styles.inner, round, pressed && styles.innerPressed]}>
          <View style={styles.ring}>
            <Icon name="emptyRadioButton" size={size + 6} colorName={discColor} />
          </View>
          <View style={styles.layer}>
            <Icon name="roundelNoShadow" size={size - gap} colorName={discColor} />
          </View>
          <View style={styles.layer}>
            <Icon
              name={icon}
              size={size - gap}
              colorName={disabled || pressed ? 'darkerGray' : 'white'}
            />
          </View>
        </View>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  container: { width: 70, height: 70, borderRadius: 70, justifyContent: 'space-between' },
  button: { overflow: 'hidden', marginBottom: 10 },
  pressed: { borderColor: hexToRgba(colors.primary, 0.8) },
  inner: { alignItems: 'center', backgroundColor: colors.white },
  innerPressed: { backgroundColor: colors.gray },
  ring: { position: 'absolute', top: -3, left: -3 },
  layer: { position: 'absolute', top: 0, padding: gap / 2 },
});
