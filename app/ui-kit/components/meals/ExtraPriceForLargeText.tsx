import { Text } from '#/ui-kit/components/texts/Text';

type Props = {
  price: string;
  /** A sentence; every placeholder in braces becomes the price. */
  text?: string;
};

/** How much more the large size costs. */
export function ExtraPriceForLargeText({ price, text = '' }: Props) {
  return (
    <Text type="medium" fontWeight="bold" color="inactiveGray" textAlign="center" paddingX={1}>
      {/* As a text, a price with a "$" would be read as a pattern. */}
      {text.replace(/\{[^}]*\}/g, () => price)}
    </Text>
  );
}
