import { fireEvent, render, screen } from '@testing-library/react-native';

import { Toggle } from '#/ui-kit/components/choices/Toggle';

test('only the other option can be chosen', () => {
  const onChange = jest.fn();
  const options = [
    { value: 1, label: 'Collection' },
    { value: 2, label: 'Delivery' },
  ] as const;
  render(<Toggle options={options} value={1} onChange={onChange} />);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Collection');

  fireEvent.press(screen.getByText('Collection'));
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Delivery'));
  expect(onChange.mock.calls).toEqual([[2]]);
});
