import { fireEvent, render, screen } from '@testing-library/react-native';

import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';

const text = 'A fee applies. Change address';

test('a link needs both a text and a handler', () => {
  const onLinkPress = jest.fn();
  const { rerender } = render(<ToastMessage text={text} linkText="Change address" />);
  expect(screen.queryByRole('link')).toBeNull();
  rerender(<ToastMessage text={text} linkText="Change address" onLinkPress={onLinkPress} />);
  fireEvent.press(screen.getByRole('link', { name: 'Change address' }));
  expect(onLinkPress).toHaveBeenCalledTimes(1);
});

test.each([
  ['modalSmallClose', 'Close'],
  ['arrowRight', text],
] as const)('names the %s button', (ctaIcon, name) => {
  const onPress = jest.fn();
  render(<ToastMessage text={text} ctaIcon={ctaIcon} onCtaIconPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
