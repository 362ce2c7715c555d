import { FindARestaurantCard } from '#/ui-kit/components/cards/FindARestaurantCard';
import type { FindARestaurantInputProps } from '#/ui-kit/components/inputs/FindARestaurantInput';
import { Section } from '#/ui-kit/components/layout/Section';
import { Text } from '#/ui-kit/components/texts/Text';

type Props = FindARestaurantInputProps & { header: string };

export function FindARestaurantSection({ header, ...inputProps }: Props) {
  return (
    <Section>
      <Text type="title" mb={2}>
        {header}
      </Text>
      <FindARestaurantCard {...inputProps} />
    </Section>
  );
}
