import { FindARestaurantInput, type FindARestaurantInputProps } from './FindARestaurantInput';
import { Card } from './layout/Card';
import { Spacer } from './layout/Spacer';

export function FindARestaurantCard(props: FindARestaurantInputProps) {
  return (
    <Card>
      <FindARestaurantInput {...props} />
      <Spacer mt={3} />
    </Card>
  );
}
