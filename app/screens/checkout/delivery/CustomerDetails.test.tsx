import { zodResolver } from '@hookform/resolvers/zod';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';
import { Text } from 'react-native';

import type { DeliveryCheckoutData } from '#/orders/placing/useDeliveryOrderRequest';
import { CustomerDetails } from '#/screens/checkout/delivery/CustomerDetails';
import { OnScreen } from '#/stories/OnScreen';
import { FormScrollContext } from '#/ui-kit/forms/formScroll';
import { generateDeliveryCheckoutSchema } from '#/ui-kit/forms/schemas';
import type { DeliveryCheckoutFormValues } from '#/ui-kit/forms/schemas';

const rules = { otpEnabled: true, otpSkipped: false, nameRegExp: '' };

type Details = { lastName: string; isNumberVerified: boolean };

function Form({ lastName, isNumberVerified }: Details) {
  const { control, handleSubmit } = useForm<
    DeliveryCheckoutFormValues,
    unknown,
    DeliveryCheckoutData
  >({
    resolver: zodResolver(
      generateDeliveryCheckoutSchema({ ...rules, contactNumberVerified: isNumberVerified }),
    ),
    defaultValues: { firstName: 'Robin', lastName, contactNumber: '+447700900123' },
  });
  return (
    <>
      <CustomerDetails control={control} isNumberVerified={isNumberVerified} />
      <Text onPress={handleSubmit(() => {})}>Pay now</Text>
    </>
  );
}

test.each([
  ['number', { lastName: 'Hill', isNumberVerified: false }, /^Mobile number verification/],
  ['name', { lastName: '', isNumberVerified: true }, 'Last name: Must be at least 2 characters'],
])('each press on the pay button leads to a %s that won’t do', async (_, details, reason) => {
  const scrollTo = jest.fn();
  render(
    <OnScreen>
      <FormScrollContext value={scrollTo}>
        <Form {...details} />
      </FormScrollContext>
    </OnScreen>,
  );
  // The form library focuses the field twice.
  for (const calls of [2, 4]) {
    fireEvent.press(screen.getByText('Pay now'));
    await waitFor(() => expect(scrollTo).toHaveBeenCalledTimes(calls));
  }
  expect(screen.getByText(reason)).toBeOnTheScreen();
});
