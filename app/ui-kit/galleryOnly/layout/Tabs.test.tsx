import { fireEvent, render, screen } from '@testing-library/react-native';

import { Tabs } from '#/ui-kit/galleryOnly/layout/Tabs';

test('selects the pressed tab and reports every press', () => {
  const onTabChange = jest.fn();
  render(<Tabs tabs={['Menu', 'Deals', 'Kids']} defaultSelected={2} onTabChange={onTabChange} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Kids');
  fireEvent.press(screen.getByText('Kids'));
  fireEvent.press(screen.getByText('Menu'));
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Menu');
  expect(onTabChange.mock.calls).toEqual([[2], [0]]);
});
