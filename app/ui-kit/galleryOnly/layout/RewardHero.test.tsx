import { fireEvent, render, screen } from '@testing-library/react-native';

import { RewardHero } from '#/ui-kit/galleryOnly/layout/RewardHero';

test('an invitation shows what it is given, in capitals', () => {
  const onPress = jest.fn();
  const { rerender } = render(<RewardHero hasInvite />);
  expect(screen.queryByRole('button')).toBeNull();
  rerender(<RewardHero hasInvite title="Your go" playButton={{ text: 'Play now', onPress }} />);
  expect(screen.getByText('YOUR GO')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'PLAY NOW' }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('without an invitation, each way to earn has its own button', () => {
  const [scan, order] = [jest.fn(), jest.fn()];
  render(
    <RewardHero
      qrCodeButton={{ text: 'Scan', onPress: scan }}
      menuButton={{ text: 'Order', onPress: order }}
    />,
  );
  fireEvent.press(screen.getByText('Order'));
  expect(order).toHaveBeenCalledTimes(1);
  expect(scan).not.toHaveBeenCalled();
});
