import { StyleSheet } from 'react-native';

import { Text, type TextProps } from '#/ui-kit/components/texts/Text';

type Props = {
  price: string;
  /** A sentence in which the price replaces each placeholder in braces. */
  text?: string;
  style?: TextProps['style'];
};

/** How much more a large meal costs. */
export function ExtraPriceForLargeText({ price, text = '', style }: Props) {
  return (
    <Text
      type="medium"
      fontWeight="bold"
      color="inactiveGray"
      textAlign="center"
      style={[styles.text, style]}
    >
      {/* `replace` with a function, as a "$" in a text would have a special meaning. */}
      {text.replace(/\{[^}]*\}/g, () => price)}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { paddingHorizontal: 4 },
});
