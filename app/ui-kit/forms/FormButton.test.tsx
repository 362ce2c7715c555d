import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { FormButton } from '#/ui-kit/forms/FormButton';

test.each([
  ['of an invalid form', { isValid: false }, 1],
  ['that is disabled', { isDisabled: true }, 0],
  ['at work', { isLoading: true }, 0],
])('a press on a button %s closes the keyboard first', (_, props, presses) => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const onPress = jest.fn();
  render(<FormButton text="Continue" onPress={onPress} {...props} />);
  fireEvent.press(screen.getByRole('button'));
  expect(dismiss).toHaveBeenCalled();
  expect(onPress).toHaveBeenCalledTimes(presses);
});
