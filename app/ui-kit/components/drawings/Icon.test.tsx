import { fireEvent, render, screen } from '@testing-library/react-native';

import { Icon, type IconProps } from '#/ui-kit/components/drawings/Icon';

test.each(['nonsense', 'constructor'])('an unknown name, "%s", draws nothing', (name) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Icon name={name} />);
  expect(screen.toJSON()).toBeNull();
  expect(warn).toHaveBeenCalledWith(`Invalid icon name ${name}`);
});

test.each<[Partial<IconProps>, string]>([
  [{ colorName: 'error' }, '#E31E26'],
  [{ colorName: '#B6B6B6' }, '#202124'],
  [{ color: 'red', colorName: 'error' }, 'red'],
  [{ name: 'vexa', colorName: '', color: 'blue' }, '#E4002B'],
  [{ color: 'red', disabled: true }, '#9B9B9B'],
])('%j fills %s', (props, fill) => {
  render(<Icon name="home" testID="icon" {...props} />);
  expect(screen.getByTestId('icon')).toHaveProp('fill', fill);
});

test('a disabled icon takes no presses', () => {
  const onPress = jest.fn();
  const { rerender } = render(<Icon name="close" testID="icon" onPress={onPress} />);
  fireEvent.press(screen.getByTestId('icon'));
  rerender(<Icon name="close" testID="icon" onPress={onPress} disabled />);
  fireEvent.press(screen.getByTestId('icon'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
