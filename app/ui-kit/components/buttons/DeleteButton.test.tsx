import { render, screen, userEvent } from '@testing-library/react-native';
import { Animated } from 'react-native';

import { DeleteButton, testIds } from '#/ui-kit/components/buttons/DeleteButton';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only a hold of half a second deletes', async () => {
  const onPress = jest.fn();
  render(<DeleteButton progress={new Animated.Value(1)} text="Delete" onPress={onPress} />);
  const user = userEvent.setup();
  const icon = screen.getByTestId(testIds.deleteIcon, { includeHiddenElements: true });

  await user.press(icon);
  await user.longPress(icon, { duration: 400 });
  expect(onPress).not.toHaveBeenCalled();

  await user.longPress(icon, { duration: 900 });
  expect(onPress).toHaveBeenCalledTimes(1);
});
