import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';

import { SwipeableListItem } from '#/ui-kit/components/cards/SwipeableListItem';

test('a screen reader can delete a row without a swipe', async () => {
  const onPress = jest.fn();
  const onDelete = jest.fn();
  render(
    <SwipeableListItem deleteText="Delete" onPress={onPress} onDelete={onDelete}>
      <Text>**** 1234</Text>
    </SwipeableListItem>,
  );
  const row = screen.getByRole('button', { name: '**** 1234' });

  await userEvent.press(row);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(onDelete).not.toHaveBeenCalled();

  fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: 'delete' } });
  expect(onDelete).toHaveBeenCalledTimes(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});
