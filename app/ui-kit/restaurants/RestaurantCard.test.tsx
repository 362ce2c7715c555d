import { fireEvent, render, screen } from '@testing-library/react-native';

import { RestaurantCard } from '#/ui-kit/restaurants/RestaurantCard';
import { RestaurantHeader } from '#/ui-kit/restaurants/RestaurantHeader';

const halal = { icon: 'halal', description: '100% Halal Certified' } as const;

test('a press opens the card and shows its details', () => {
  const presses: unknown[] = [];
  render(
    <RestaurantCard
      refid="R1"
      name="Pier"
      orderButtonText="Select"
      collectAvailable
      openingtimes={[
        { type: 'Takeaway', timespan: '10:00 - 22:00' },
        { type: 'Drive Thru', invalid: true },
      ]}
      facilities={[{ icon: 'parking', description: 'Parking' }]}
      aggregators={[{ name: 'Deliveroo' }, { name: 'Justeat' }]}
      onPress={(...inputs) => presses.push(inputs)}
      onOrderButtonPressed={() => presses.push('select')}
      onAggregatorPress={(name) => presses.push(name)}
    />,
  );
  expect(screen.queryByText('Parking')).toBeNull();

  fireEvent.press(screen.getByText('Pier'));
  expect(screen.getByText('Parking')).toBeOnTheScreen();
  expect(screen.getAllByTestId('openingHoursSingleContainer')).toHaveLength(1);
  expect(screen.getByTestId('openingHoursSingleContainer')).toHaveTextContent(
    'Takeaway - 10:00 - 22:00',
  );
  expect(screen.queryByRole('button', { name: 'Deliveroo' })).toBeNull();

  fireEvent.press(screen.getByRole('button', { name: 'Justeat' }));
  fireEvent.press(screen.getByRole('button', { name: 'Select' }));
  fireEvent.press(screen.getByText('Pier'));
  expect(screen.queryByText('Parking')).toBeNull();
  expect(presses).toEqual([[false, 'R1'], 'Justeat', 'select', [true, 'R1']]);
});

test('a press on a disabled button does nothing, not even to the card', () => {
  const onPress = jest.fn();
  render(<RestaurantCard name="Pier" orderButtonText="Select" onPress={onPress} />);
  fireEvent.press(screen.getByTestId('RestaurantCard:SelectRestaurantCTA:Pier'));
  expect(onPress).not.toHaveBeenCalled();
});

test.each([
  [{ distance: 0, street: '1 Quay', postalcode: 'SA1' }, '0.0mi  1 Quay, SA1'],
  [{ distance: 0.44, milesLabel: ' miles', street: '1 Quay' }, '0.4 miles  1 Quay'],
  [{ distance: null, street: '1 Quay', postalcode: 'NULL' }, '1 Quay'],
  [{ identifier: '3', facilities: [halal, null] }, '3100% Halal Certified'],
])('the header of %j', (inputs, text) => {
  render(<RestaurantHeader {...inputs} />);
  expect(screen.root).toHaveTextContent(text, { normalizer: (shown) => shown });
});
