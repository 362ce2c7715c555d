import { fireEvent, render, screen } from '@testing-library/react-native';

import { RestaurantBasketCard } from '#/ui-kit/restaurants/RestaurantBasketCard';

const restaurant = { name: 'Pier', street: '1 Quay', postalcode: 'SA1' };
const delivery = { deliveryAddress: '2 Hill', deliveryTime: '20 mins', extraDesc: 'By bike' };
const onChange = jest.fn();
const onDeliveryAddressChange = jest.fn();

test.each([
  [{}, ['Pier', '1 Quay, SA1', 'Change', 'Delivery to  2 Hill', '20 mins', 'By bike']],
  [{ disableRestaurantInfo: true }, ['Delivery to  2 Hill', '20 mins', 'By bike']],
  [{ disableAddress: true, disableChange: true }, ['Pier', '1 Quay, SA1']],
  [
    { disableAddress: true, disableRestaurantAddress: true, changeLabel: 'Other' },
    ['Pier', 'Other'],
  ],
  [
    { disableRestaurantInfo: true, enableDeliveryToAddress: false, deliveryInLabel: 'In' },
    ['In 20 mins', 'By bike'],
  ],
  [
    { disableRestaurantInfo: true, deliveryAddress: '', onDeliveryAddressChange },
    ['20 mins', 'By bike'],
  ],
])('%j', (inputs, texts) => {
  render(<RestaurantBasketCard {...restaurant} {...delivery} {...inputs} />);
  expect(screen.root).toHaveTextContent(texts.join(''), { normalizer: (shown) => shown });
});

test('the restaurant and the address each have a button', () => {
  render(
    <RestaurantBasketCard
      {...restaurant}
      {...delivery}
      onChange={onChange}
      onDeliveryAddressChange={onDeliveryAddressChange}
    />,
  );
  const [changeRestaurant, changeAddress] = screen.getAllByRole('button', { name: 'Change' });
  fireEvent.press(changeRestaurant);
  expect(onDeliveryAddressChange).not.toHaveBeenCalled();
  fireEvent.press(changeAddress);
  expect(onChange).toHaveBeenCalledTimes(1);
  expect(onDeliveryAddressChange).toHaveBeenCalledTimes(1);
});
