import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { Divider } from '#/ui-kit/components/layout/Divider';
import { Text } from '#/ui-kit/components/texts/Text';
import { CheckinCard } from '#/ui-kit/orders/liveOrder/CheckinCard';
import type { LiveOrderCheckinCardProps } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCard';
import { LiveOrderCheckinCollectCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinCollectCard';
import { LiveOrderCheckinDriveThruCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinDriveThruCard';
import { LiveOrderCheckinTableServiceCard } from '#/ui-kit/orders/liveOrder/LiveOrderCheckinTableServiceCard';

const order: LiveOrderCheckinCardProps = {
  title: 'Prompt',
  orderNumber: '#417',
  pickUpSectionTitle: 'Pick up',
  restaurantName: 'High Street',
  directionsLabel: 'Directions',
  onDirectionsPress: jest.fn(),
  serviceTypeLabel: 'Takeaway',
  orderSectionTitle: 'Order',
  orderSummary: <Text>Summary</Text>,
  footerDescription: 'Help',
  checkInEnabled: true,
  onCheckIn: jest.fn(),
};

/** The texts from top to bottom, with a dash for each divider. */
function outline() {
  return screen.UNSAFE_root.findAll(({ type }) => type === Text || type === Divider)
    .map(({ type, props }) => (type === Divider ? '-' : props.children))
    .filter(Boolean)
    .join(' ');
}

test.each([
  ['on the way', {}, 'Pick up, High Street, Takeaway, Prompt, #417, Order, Summary, -, Help'],
  [
    'at the restaurant',
    { isUserInCheckInRadius: true },
    'Prompt, #417, Pick up, High Street, Takeaway, -, Order, Summary, -, Help',
  ],
  [
    'checked in',
    { checkedIn: true, isUserInCheckInRadius: true },
    '#417, -, Order, Summary, -, Pick up, High Street, Takeaway, -, Help',
  ],
])('the next step is on top: %s', (_, state, expected) => {
  render(<LiveOrderCheckinCollectCard {...order} {...state} />);
  expect(outline()).toBe(expected.replaceAll(',', ''));
});

test('nothing can be changed once the customer has checked in', () => {
  render(<LiveOrderCheckinCollectCard {...order} />);
  fireEvent.press(screen.getByRole('button', { name: 'Check in' }));
  expect(order.onCheckIn).toHaveBeenCalledWith();
  expect(screen.getByRole('button', { name: 'Directions' })).toBeVisible();
  expect(screen.getByRole('button', { name: 'Change' })).toBeVisible();

  screen.rerender(<LiveOrderCheckinCollectCard {...order} checkedIn />);
  expect(screen.queryAllByRole('button', { name: /Check in|Directions|Change/ })).toEqual([]);
});

test('a drive-thru order shows its number in the prompt alone', () => {
  render(<LiveOrderCheckinDriveThruCard {...order} isUserInCheckInRadius />);
  expect(screen.getAllByText('#417')).toHaveLength(1);
  screen.rerender(<LiveOrderCheckinDriveThruCard {...order} checkedIn />);
  expect(screen.queryByText('#417')).toBeNull();
});

test('a half-typed table number stays when the customer arrives', () => {
  function TableForm({ isUserInCheckInRadius }: LiveOrderCheckinCardProps) {
    const [table, setTable] = useState('');
    return (
      <CheckinCard isUserInCheckInRadius={isUserInCheckInRadius}>
        <TextInput aria-label="Table" value={table} onChangeText={setTable} />
      </CheckinCard>
    );
  }
  const props = { ...order, checkInCardComponent: TableForm };
  render(<LiveOrderCheckinTableServiceCard {...props} />);
  fireEvent.changeText(screen.getByLabelText('Table'), '12');
  screen.rerender(<LiveOrderCheckinTableServiceCard {...props} isUserInCheckInRadius />);
  expect(screen.getByLabelText('Table')).toHaveDisplayValue('12');
});

test.each([
  [{}, 'Go to the counter'],
  [{ tableNumber: 12, tableNumberLabel: 'Your table:' }, 'Your table: 12'],
  [{ tableNumber: 12 }, ''],
])('a checked-in order with %j says "%s"', (table, heading) => {
  render(
    <LiveOrderCheckinCollectCard
      orderNumber="#417"
      checkedIn
      checkedInOrderHeading="Go to the counter"
      {...table}
    />,
  );
  expect(outline()).toMatch(new RegExp(`^${heading} ?#417`));
});
