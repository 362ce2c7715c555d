import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';
import { getButtonPressedStyle, getButtonStyles } from '#/ui-kit/components/buttons/buttonStyles';
import { NumberPad } from '#/ui-kit/galleryOnly/inputs/NumberPad';
import { ButtonV2 } from '#/ui-kit/galleryOnly/layout/ButtonV2';

test('only a truly disabled button ignores presses', () => {
  const onPress = jest.fn();
  render(
    <View>
      <Button text="Pay" onPress={onPress} disabled />
      <Button text="Check" onPress={onPress} styledDisabled />
    </View>,
  );
  fireEvent.press(screen.getByText('Pay'));
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Check'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a button that only looks disabled still shows that it is held', () => {
  expect(getButtonStyles({ styledDisabled: true })).toMatchObject({ backgroundColor: '#202124' });
  expect(getButtonPressedStyle({ styledDisabled: true })).toMatchObject({
    backgroundColor: '#B60022',
  });
  expect(getButtonPressedStyle({ disabled: true })).toBeUndefined();
  expect(getButtonPressedStyle({ pressStyle: {} })).toEqual({});
});

test('side labels replace the icon, and `testID` comes before `testId`', () => {
  render(<Button text="Basket" extraText="£5" leftText="" icon="bag" testId="old" testID="new" />);
  expect(screen.getByTestId('new')).toHaveTextContent('Basket£5');
  expect(screen.queryByTestId('old')).toBeNull();
});

test('a loading button says so and ignores presses', () => {
  const onPress = jest.fn();
  render(<ButtonV2 text="Sign in" state="loading" onPress={onPress} />);
  fireEvent.press(screen.getByText('Please wait...'));
  expect(onPress).not.toHaveBeenCalled();
});

test('the number pad passes on the next number up to its limit', () => {
  const onChange = jest.fn();
  const { rerender } = render(<NumberPad enteredNumber="12" maxNumbers={3} onChange={onChange} />);
  fireEvent.press(screen.getByText('3'));
  fireEvent.press(screen.getByText('X'));
  rerender(<NumberPad enteredNumber="123" maxNumbers={3} onChange={onChange} />);
  fireEvent.press(screen.getByText('4'));
  rerender(<NumberPad onChange={onChange} />);
  fireEvent.press(screen.getByText('X'));
  expect(onChange.mock.calls).toEqual([['123'], ['1']]);
});
