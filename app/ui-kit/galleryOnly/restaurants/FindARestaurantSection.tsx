import { Section } from '#/ui-kit/components/layout/Section';
import { Text } from '#/ui-kit/components/texts/Text';
import { FindARestaurantCard } from '#/ui-kit/galleryOnly/restaurants/FindARestaurantCard';
import type { FindARestaurantInputProps } from '#/ui-kit/galleryOnly/restaurants/FindARestaurantInput';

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
