import { fireEvent, render, screen } from '@testing-library/react-native';

import { MealSizeSelector } from '#/ui-kit/components/meals/MealSizeSelector';

test('calls back with the pressed size, and shows the price of the large one', () => {
  const onPressOption = jest.fn();
  render(
    <MealSizeSelector
      options={[
        { value: 1, label: 'Regular' },
        { value: 2, label: 'Large' },
        { value: 3, label: 'Extra Large' },
      ]}
      selectedOption={1}
      onPressOption={onPressOption}
      extraPriceForLarge="$&1.50"
      extraPriceForLargeText="Just {price} extra, {price} each"
    />,
  );
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Regular');
  expect(screen.getAllByText(/extra/)).toHaveLength(1);

  fireEvent.press(screen.getByText('Just $&1.50 extra, $&1.50 each'));
  expect(onPressOption.mock.calls).toEqual([[2]]);
});
