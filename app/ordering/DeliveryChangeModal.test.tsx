import { fireEvent, render, screen } from '@testing-library/react-native';

import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';

test.each([
  ['changeToPickUp', 'No drivers are available', 'Change to Pick up'],
  ['clearBasket', 'Making changes will clear your order', 'Yes clear my order'],
  ['restaurantClosed', 'Restaurants are closed.', 'Change to Pick up'],
  ['We have moved', 'We have moved', 'We have moved'],
])('"%s" asks its question and hands on the answer', (errorType, title, submit) => {
  const onSubmit = jest.fn();
  const onCancel = jest.fn();
  render(
    <DeliveryChangeModal isVisible errorType={errorType} onSubmit={onSubmit} onCancel={onCancel} />,
  );
  expect(screen.getByRole('header', { name: title })).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: submit }));
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(onCancel).not.toHaveBeenCalled();

  fireEvent.press(screen.getByRole('button', { name: 'Back to my order' }));
  // As the back button does.
  fireEvent(screen.getByRole('header', { name: title }), 'accessibilityEscape');
  expect(onCancel).toHaveBeenCalledTimes(2);
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
