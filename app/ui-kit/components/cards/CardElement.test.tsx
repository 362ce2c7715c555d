import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { CardElement } from '#/ui-kit/components/cards/CardElement';

test('a selectable card asks to be toggled, and is deselected when it no longer can be', () => {
  const onTogglePress = jest.fn();
  const draw = (isSelectable: boolean) => (
    <CardElement isSelectable={isSelectable} isSelected onTogglePress={onTogglePress}>
      <Text>Collect</Text>
    </CardElement>
  );
  const { rerender } = render(draw(true));
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('Collect');
  expect(onTogglePress).not.toHaveBeenCalled();

  fireEvent.press(screen.getByText('Collect'));
  rerender(draw(false));
  rerender(draw(false));
  expect(onTogglePress.mock.calls).toEqual([[false], [false]]);
  expect(screen.queryByRole('radio')).toBeNull();
});
