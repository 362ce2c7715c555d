import { StyleSheet, View } from 'react-native';

import { Text, type TextProps } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

type Props = Omit<TextProps, 'children' | 'color'> & {
  label: string | number;
  isSelected?: boolean;
};

/** A number on a disc: a restaurant's number on the map and in the list, or a count. */
export function RoundText({ label, isSelected = false, ...textProps }: Props) {
  return (
    <View style={[styles.disc, isSelected && styles.selected]}>
      <Text maxFontSizeMultiplier={1.3} {...textProps} color="white">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    // A background, as browsers adapt its colour together with the text's; an icon keeps its own.
    backgroundColor: colors.primary,
    borderRadius: 14,
  },
  // High contrast takes the colours away, and only a border stays in sight.
  selected: { backgroundColor: colors.secondary, borderWidth: 2, borderColor: colors.secondary },
});
