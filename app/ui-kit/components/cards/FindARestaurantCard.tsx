import {
  FindARestaurantInput,
  type FindARestaurantInputProps,
} from '#/ui-kit/components/inputs/FindARestaurantInput';
import { Card } from '#/ui-kit/components/layout/Card';
import { Spacer } from '#/ui-kit/components/layout/Spacer';

export function FindARestaurantCard(props: FindARestaurantInputProps) {
  return (
    <Card>
      <FindARestaurantInput {...props} />
      <Spacer mt={3} />
    </Card>
  );
}
