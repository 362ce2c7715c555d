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

const rules = { otpEnabled: true, contactNumberVerified: false, otpSkipped: false, nameRegExp: '' };

function Form() {
  const { control, handleSubmit } = useForm<
    DeliveryCheckoutFormValues,
    unknown,
    DeliveryCheckoutData
  >({
    resolver: zodResolver(generateDeliveryCheckoutSchema(rules)),
    defaultValues: { firstName: 'Robin', lastName: 'Hill', contactNumber: '+447700900123' },
  });
  return (
    <>
      <CustomerDetails control={control} isNumberVerified={false} />
      <Text onPress={handleSubmit(() => {})}>Pay now</Text>
    </>
  );
}

test('each press on the pay button leads to the number that is to be verified', async () => {
  const scrollTo = jest.fn();
  render(
    <OnScreen>
      <FormScrollContext value={scrollTo}>
        <Form />
      </FormScrollContext>
    </OnScreen>,
  );
  for (const presses of [1, 2]) {
    fireEvent.press(screen.getByText('Pay now'));
    await waitFor(() => expect(scrollTo).toHaveBeenCalledTimes(presses));
  }
});
