import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import type { UseFormReturn } from 'react-hook-form';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';
import { PaymentTypeOptions } from '#/screens/checkout/form/PaymentTypeOptions';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';

import { openServices } from '../../../../jest/openServices';
import { paymentServices } from '../../../../jest/paymentServices';
import { signIn } from '../../../../jest/signIn';

const sandbox = openServices();
let form: UseFormReturn<CheckoutFormValues>;
let deleteSavedCard: ReturnType<typeof useSavedCards>['deleteSavedCard'];
let events: unknown[];

beforeEach(async () => {
  events = [];
  await signIn(sandbox);
});

function Form() {
  const checkoutForm = useForm<CheckoutFormValues>();
  const savedCards = useSavedCards();
  useEffect(() => {
    form = checkoutForm;
    ({ deleteSavedCard } = savedCards);
  });
  return <PaymentTypeOptions control={checkoutForm.control} />;
}

const tracking = createEventTracking([
  {
    name: 'test',
    trackEvent: async (name, params) => void events.push(params?.payment_type ?? name),
  },
]);

function showOptions(hasSavedCards = true) {
  render(
    <EventTrackingContext value={tracking}>
      <Form />
    </EventTrackingContext>,
    { wrapper: paymentServices(sandbox, hasSavedCards) },
  );
}

const cards = () => sandbox.control.world().cards;
const saved = (id: string) =>
  ({ type: 'SavedCard', card: { id, scheme: 'Visa', token: `token-${id}` } }) as const;

test('without saved cards there are the wallet and the card', () => {
  showOptions(false);
  expect(screen.getAllByRole('radio')).toHaveLength(2);
  fireEvent.press(screen.getByText('Pay by card'));
  expect(form.getValues()).toEqual({ paymentMethod: { type: 'Card' } });
  expect(events).toEqual(['Card']);
});

test('the saved card chosen last is on offer, an expired one only to be seen', async () => {
  showOptions();
  fireEvent.press(await screen.findByText('**** 4242'));
  expect(form.getValues('paymentMethod')).toMatchObject({ type: 'SavedCard', card: { id: 'C1' } });
  fireEvent.press(screen.getByText('Add or change card'));
  expect(events).toEqual(['SavedCard', 'NewOrDifferentCard']);
  expect(screen.getByText('**** 4242')).toBeOnTheScreen();
});

test('a first card that has expired says so, and can’t be chosen', async () => {
  cards().M1001.reverse();
  showOptions();
  expect(await screen.findByText('Unavailable - Card Expired')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('**** 5100'));
  expect(form.getValues('paymentMethod')).toBeUndefined();
  expect(events).toEqual(['card_expired']);
});

test('a chosen card that has gone from the list is chosen no more', async () => {
  cards().M1001.push({ ...cards().M1001[0], id: 'C3', cardLastFour: '3333' });
  showOptions();
  await screen.findByText('**** 4242');
  act(() => form.setValue('paymentMethod', saved('C3')));
  expect(screen.getByText('**** 3333')).toBeOnTheScreen();

  await act(() => deleteSavedCard('C3'));
  await waitFor(() => expect(form.getValues('paymentMethod')).toBeUndefined());
  expect(screen.getByText('**** 4242')).toBeOnTheScreen();
  expect(screen.queryAllByRole('radio', { checked: true })).toEqual([]);
});
