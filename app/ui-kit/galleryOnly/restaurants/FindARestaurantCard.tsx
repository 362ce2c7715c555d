import { StyleSheet } from 'react-native';

import { Card } from '#/ui-kit/components/layout/Card';
import {
  FindARestaurantInput,
  type FindARestaurantInputProps,
} from '#/ui-kit/galleryOnly/restaurants/FindARestaurantInput';
import { spacing } from '#/ui-kit/theme/theme';

export function FindARestaurantCard(props: FindARestaurantInputProps) {
  return (
    <Card style={styles.card}>
      <FindARestaurantInput {...props} />
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { paddingBottom: spacing.xLarge },
});
