import { StyleSheet } from 'react-native';

import { Section } from '#/ui-kit/components/layout/Section';
import { Text } from '#/ui-kit/components/texts/Text';
import { FindARestaurantCard } from '#/ui-kit/galleryOnly/restaurants/FindARestaurantCard';
import type { FindARestaurantInputProps } from '#/ui-kit/galleryOnly/restaurants/FindARestaurantInput';
import { spacing } from '#/ui-kit/theme/theme';

type Props = FindARestaurantInputProps & { header: string };

export function FindARestaurantSection({ header, ...inputProps }: Props) {
  return (
    <Section>
      <Text type="title" style={styles.title}>
        {header}
      </Text>
      <FindARestaurantCard {...inputProps} />
    </Section>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: spacing.xSmall },
});
