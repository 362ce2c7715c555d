import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';

import { Link } from '#/ui-kit/components/buttons/Link';

test.each([
  ['in the middle', 'Lost it? Resend the email now.', 'Resend the email', undefined],
  ['twice: the first is the link', 'Call us. Do call us, please.', 'all us', undefined],
  ['not in the sentence: it follows', 'Your number ', 'Edit', 'Your number Edit'],
  ['alone', '', 'Edit', 'Edit'],
])('the link is %s', (_, translation, linkText, shown = translation) => {
  const onPress = jest.fn();
  render(
    <View testID="sentence">
      <Link translation={translation} linkText={linkText} onPress={onPress} />
    </View>,
  );
  expect(screen.getByTestId('sentence')).toHaveTextContent(shown);
  fireEvent.press(screen.getByRole('link', { name: linkText }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('without a link text only the sentence shows', () => {
  render(<Link translation="Your number" onPress={jest.fn()} />);
  expect(screen.getByText('Your number')).toBeOnTheScreen();
  expect(screen.queryByRole('link')).toBeNull();
});
