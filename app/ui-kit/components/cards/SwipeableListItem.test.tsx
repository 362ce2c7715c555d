import { render, screen, userEvent } from '@testing-library/react-native';
import { Text } from 'react-native';

import { testIds } from '#/ui-kit/components/buttons/DeleteButton';
import { SwipeableListItem } from '#/ui-kit/components/cards/SwipeableListItem';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('only a hold of half a second deletes', async () => {
  const onPress = jest.fn();
  const onDelete = jest.fn();
  render(
    <SwipeableListItem deleteText="Delete" onPress={onPress} onDelete={onDelete}>
      <Text>**** 1234</Text>
    </SwipeableListItem>,
  );
  const user = userEvent.setup();
  const deleteIcon = screen.getByTestId(testIds.deleteIcon, { includeHiddenElements: true });

  await user.press(screen.getByText('**** 1234'));
  expect(onPress).toHaveBeenCalledTimes(1);

  await user.press(deleteIcon);
  await user.longPress(deleteIcon, { duration: 400 });
  expect(onDelete).not.toHaveBeenCalled();

  await user.longPress(deleteIcon, { duration: 900 });
  expect(onDelete).toHaveBeenCalledTimes(1);
  expect(onPress).toHaveBeenCalledTimes(1);
});
