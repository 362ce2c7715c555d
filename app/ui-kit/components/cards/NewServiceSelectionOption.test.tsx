import { fireEvent, render, screen } from '@testing-library/react-native';

import { NewServiceSelectionOption } from '#/ui-kit/components/cards/NewServiceSelectionOption';

test.each([
  [{ serviceType: 'drive thru' }, 'drive_thru', true],
  // An unknown type has no artwork, but a card like the others.
  [{ serviceType: 'constructor' }, 'constructor', true],
  [{ aggregatorName: 'Deliveroo' }, 'Deliveroo', false],
] as const)('%j', (inputs, id, hasDescription) => {
  const onPress = jest.fn();
  render(
    <NewServiceSelectionOption
      {...inputs}
      title="Here"
      description="And now"
      timeMessage="Open"
      selected
      onPress={onPress}
    />,
  );
  fireEvent.press(screen.getByTestId(`ServiceSelectionContainer:${id}`));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent(
    hasDescription ? 'HereAnd now' : 'Here',
  );
});
