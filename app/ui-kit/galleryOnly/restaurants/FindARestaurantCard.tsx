import { Card } from '#/ui-kit/components/layout/Card';
import { Spacer } from '#/ui-kit/components/layout/Spacer';
import {
  FindARestaurantInput,
  type FindARestaurantInputProps,
} from '#/ui-kit/galleryOnly/restaurants/FindARestaurantInput';

export function FindARestaurantCard(props: FindARestaurantInputProps) {
  return (
    <Card>
      <FindARestaurantInput {...props} />
      <Spacer mt={3} />
    </Card>
  );
}
