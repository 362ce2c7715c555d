import { useController, useWatch } from 'react-hook-form';
import type { Control } from 'react-hook-form';

import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';

/** The controller of any form that has a payment method beside its own fields. */
export type CheckoutFormControl<Values extends CheckoutFormValues, Output> = Control<
  Values,
  unknown,
  Output
>;

/** A cast, as the form library can't express "has at least this field". */
const asPayment = <Values extends CheckoutFormValues, Output>(
  control: CheckoutFormControl<Values, Output>,
) => control as unknown as Control<CheckoutFormValues>;

export const usePaymentMethodField = <Values extends CheckoutFormValues, Output>(
  control: CheckoutFormControl<Values, Output>,
) => useController({ control: asPayment(control), name: 'paymentMethod' });

/** Nothing until the customer has chosen. */
export const usePaymentMethod = <Values extends CheckoutFormValues, Output>(
  control: CheckoutFormControl<Values, Output>,
): CheckoutFormValues['paymentMethod'] | undefined =>
  useWatch({ control: asPayment(control), name: 'paymentMethod' });
