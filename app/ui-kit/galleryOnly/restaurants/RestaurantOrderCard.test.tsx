import { fireEvent, render, screen } from '@testing-library/react-native';

import { RestaurantOrderCard } from '#/ui-kit/galleryOnly/restaurants/RestaurantOrderCard';

test('it tells where the restaurant is, and opens with its hours', () => {
  const onChange = jest.fn();
  render(
    <RestaurantOrderCard
      name="Pier"
      street="1 Quay"
      postalcode="NULL"
      openingHoursSummary="10:00 - 22:00"
      openingtimes={[{ type: 'Takeaway', timespan: '10:00 - 21:00' }]}
      onChange={onChange}
    />,
  );
  expect(screen.getByText('1 Quay')).toBeOnTheScreen();
  expect(screen.getByText('Open today 10:00 - 22:00')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('RESTAURANT INFO'));
  expect(screen.getByText('Takeaway')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'Change' }));
  expect(onChange).toHaveBeenCalledTimes(1);
});
