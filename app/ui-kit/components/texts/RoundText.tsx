import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text, type TextProps } from '#/ui-kit/components/texts/Text';

type Props = Omit<TextProps, 'children' | 'color'> & {
  label: string | number;
  isSelected?: boolean;
};

/** A number on a disc: a restaurant's number on the map and in the list, or a count. */
export function RoundText({ label, isSelected = false, ...textProps }: Props) {
  return (
    <View style={styles.box}>
      <View style={styles.disc}>
        <Icon name="roundel" size={28} colorName={isSelected ? 'secondary' : 'primary'} />
      </View>
      <Text maxFontSizeMultiplier={1.3} {...textProps} color="white">
        {label}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 28, height: 28, alignItems: 'center', justifyContent: 'center' },
  disc: { position: 'absolute', top: 0, left: 0 },
});
