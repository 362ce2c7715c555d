import { fireEvent, render, screen } from '@testing-library/react-native';

import { EmailInput } from '#/ui-kit/components/inputs/EmailInput';
import { TextInput } from '#/ui-kit/components/inputs/TextInput';

test.each([
  ['masked until it is asked for', undefined, true],
  ['masked', false, true],
  ['shown', true, false],
])('a password is %s', (_, isPasswordVisible, isMasked) => {
  render(<TextInput label="Password" secureTextEntry isPasswordVisible={isPasswordVisible} />);
  expect(screen.getByLabelText('Password').props.secureTextEntry).toBe(isMasked);
});

test.each([
  [undefined, 'please complete this field'],
  ['', 'Town is missing'],
  ['No such town', 'No such town'],
])('an invalid field with the message %p says "%s"', (feedbackMessage, text) => {
  const field = <TextInput label="Town" feedbackMessage={feedbackMessage} />;
  render(field);
  expect(screen.queryByText(text)).toBeNull();
  screen.rerender(<TextInput label="Town" feedbackMessage={feedbackMessage} error />);
  expect(screen.getByText(text)).toBeVisible();
});

test('the label moves up while the field is focused or filled', () => {
  const up = { transform: [{ translateY: 0 }] };
  render(<TextInput label="Town" />);
  fireEvent(screen.getByText('Town'), 'layout');
  expect(screen.getByText('Town')).not.toHaveStyle(up);
  fireEvent(screen.getByLabelText('Town'), 'focus');
  expect(screen.getByText('Town')).toHaveStyle(up);
  fireEvent(screen.getByLabelText('Town'), 'blur');
  expect(screen.getByText('Town')).not.toHaveStyle(up);
  screen.rerender(<TextInput label="Town" value="Leeds" />);
  expect(screen.getByText('Town')).toHaveStyle(up);
});

test('a disabled field takes no typing', () => {
  const onChangeText = jest.fn();
  render(<TextInput label="Town" disabled onChangeText={onChangeText} />);
  fireEvent.changeText(screen.getByLabelText('Town'), 'Leeds');
  expect(onChangeText).not.toHaveBeenCalled();
});

test('an e-mail field always opens the e-mail keyboard', () => {
  render(<EmailInput label="E-mail" keyboardType="default" autoCapitalize="words" />);
  expect(screen.getByLabelText('E-mail').props).toMatchObject({
    keyboardType: 'email-address',
    autoCapitalize: 'none',
  });
});
