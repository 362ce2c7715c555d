import { StyleSheet, Text, View } from 'react-native';

import { CounterButtonContainer } from '#/ui-kit/components/choices/CounterButtonContainer';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { colors, fonts } from '#/ui-kit/theme/theme';

type Props = {
  label: '-' | '+';
  accessibilityLabel: string;
  size: number;
  minSize?: number;
  fontSize: number;
  isMobile: boolean;
  disabled: boolean;
  onPress: () => void;
};

/** The round minus or plus of a `Counter`. */
export function CounterRoundButton({
  label,
  accessibilityLabel,
  size,
  minSize = 0,
  fontSize,
  isMobile,
  disabled,
  onPress,
}: Props) {
  const side = Math.max(minSize, size);
  return (
    <CounterButtonContainer
      type="tertiary"
      size="normal"
      withPadding={false}
      alignSelf="center"
      isMobile={isMobile}
      // Includes the border, as the corners wouldn't be quite round otherwise.
      width={isMobile ? Math.max(28, size) + 2 : undefined}
      accessibilityLabel={accessibilityLabel}
      disabled={disabled}
      onPress={onPress}
    >
      <View style={[styles.circle, { width: side, height: side }]}>
        <Text style={[styles.label, { fontSize }, disabled && styles.disabled]}>{label}</Text>
      </View>
    </CounterButtonContainer>
  );
}

const styles = StyleSheet.create({
  circle: { alignItems: 'center', justifyContent: 'center' },
  label: {
    ...fontStyle(fonts.roboto, 'bold'),
    color: colors.darkestGray,
    textAlign: 'center',
    userSelect: 'none',
  },
  disabled: { color: hexToRgba(colors.primary, 0.5) },
});
