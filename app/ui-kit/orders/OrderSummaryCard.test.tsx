import { fireEvent, render, screen } from '@testing-library/react-native';

import { OrderSummary, testIds as summaryTestIds } from '#/ui-kit/orders/OrderSummary';
import {
  OrderSummaryCard,
  testIds,
  type OrderSummaryCardProps,
} from '#/ui-kit/orders/OrderSummaryCard';
import type { SummaryBlockItem } from '#/ui-kit/orders/summaryBlockItem';
import { colors } from '#/ui-kit/theme/theme';

const cola: SummaryBlockItem = { name: 'Cola', quantity: '1', price: '£1.89' };
const fries: SummaryBlockItem = { name: 'Fries', quantity: 2, price: '£2.49' };

test.each<[string, SummaryBlockItem[], string]>([
  ['nothing', [], '0 items'],
  ['one', [cola], '1 item'],
  ['several of one kind', [fries], '2 items'],
  ['texts and numbers', [cola, fries], '3 items'],
  ['a quantity that says nothing', [cola, { ...fries, quantity: 'some' }], '1 item'],
])('counts %s', (_, items, count) => {
  render(<OrderSummary items={items} />);
  expect(screen.getByText(count)).toBeOnTheScreen();
});

test.each([
  ['its own picture', 'items/cola.svg', /"uri":"http[^"]*\/fit-in\/\d+x\d+\/items\/cola\.svg"/],
  ['the placeholder, without one', undefined, /"[^"]*\/productPlaceholder\.svg"/],
])('the first product shows %s', (_, imagePath, picture) => {
  render(<OrderSummary items={[{ ...cola, imagePath }, fries]} />);
  const { source } = screen.getByTestId(summaryTestIds.OrderSummaryMainItemImage).props;
  expect(JSON.stringify(source)).toMatch(picture);
});

const order: OrderSummaryCardProps = {
  storeName: 'High Street',
  items: [cola, fries],
  price: '£5.87',
  chargeDetails: [
    { description: 'Order sub total', value: '£6.87' },
    { description: 'Discounted Amount', value: '-£1.00' },
    { description: 'Order Total', value: '£5.87' },
  ],
  footerLinkFaqText: 'View our FAQs',
  footerLinkContactUsText: 'Contact Us',
};

test('opens to the lines, the bill and the way to help', () => {
  const onCardPress = jest.fn();
  render(<OrderSummaryCard {...order} onCardPress={onCardPress} />);
  expect(screen.queryByText('2 X Fries')).toBeNull();

  fireEvent.press(screen.getByText('High Street'));
  expect(onCardPress).toHaveBeenCalledWith(false);
  expect(screen.getByText('2 X Fries')).toBeOnTheScreen();
  expect(screen.getByText('3 items')).toBeOnTheScreen();
  expect(screen.getByText('-£1.00')).toHaveStyle({ color: colors.green });
  expect(screen.getByText('View our FAQs')).toBeOnTheScreen();
  expect(screen.queryByText('Contact Us')).toBeNull();
  // Orders have few details of their restaurant.
  expect(screen.queryByText('Restaurant Info')).toBeNull();
});

test('in a locked card, only the pressed element gets the press', () => {
  const onCardPress = jest.fn();
  const onCancelPressed = jest.fn();
  const onButtonPress = jest.fn();
  render(
    <OrderSummaryCard
      {...order}
      lock
      liveOrder
      restaurant={{ name: 'High Street', address: '1 High Street' }}
      buttonText="Order again"
      {...{ onCardPress, onCancelPressed, onButtonPress }}
    />,
  );
  expect(screen.getByText('1 High Street')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('High Street'));
  fireEvent.press(screen.getByText('Change'));
  fireEvent.press(screen.getByText('Cancel my order'));
  fireEvent.press(screen.getByTestId(testIds.OrderSummaryCardFooterButton));
  expect(onCardPress).not.toHaveBeenCalled();
  expect(onCancelPressed).toHaveBeenCalledTimes(1);
  expect(onButtonPress).toHaveBeenCalledTimes(1);
});
