import { FindARestaurantCard } from './FindARestaurantCard';
import type { FindARestaurantInputProps } from './FindARestaurantInput';
import { Section } from './layout/Section';
import { Text } from './Text';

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
