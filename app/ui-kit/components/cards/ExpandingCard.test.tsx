import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { ExpandingCard } from '#/ui-kit/components/cards/ExpandingCard';

test('a press opens or closes the card and reports its state before', () => {
  const log: unknown[] = [];
  render(
    <ExpandingCard
      header={<Text>Camden</Text>}
      collapsed={<Text>Open until 23:00</Text>}
      footer={<Text>1.2 miles</Text>}
      onCardExpand={() => log.push('expand')}
      onCardCollapse={() => log.push('collapse')}
      onCardPress={(wasExpanded) => log.push(wasExpanded)}
    >
      <Text>12 High Street</Text>
    </ExpandingCard>,
  );
  expect(screen.queryByText('12 High Street')).toBeNull();

  fireEvent.press(screen.getByText('Camden'));
  expect(screen.getByText('12 High Street')).toBeOnTheScreen();
  expect(screen.queryByText('Open until 23:00')).toBeNull();

  fireEvent.press(screen.getByRole('button', { expanded: true }));
  expect(screen.queryByText('12 High Street')).toBeNull();
  expect(screen.getByText('1.2 miles')).toBeOnTheScreen();
  expect(log).toEqual(['expand', false, 'collapse', true]);
});

test('a locked card stays as it is', () => {
  const onCardPress = jest.fn();
  render(
    <ExpandingCard lock initialExpanded header={<Text>Camden</Text>} onCardPress={onCardPress}>
      <Text>12 High Street</Text>
    </ExpandingCard>,
  );
  fireEvent.press(screen.getByText('Camden'));
  expect(screen.getByText('12 High Street')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
  expect(onCardPress).not.toHaveBeenCalled();
});
