import { zodResolver } from '@hookform/resolvers/zod';
import { useEffect, useEffectEvent } from 'react';
import { useForm } from 'react-hook-form';
import type { Control } from 'react-hook-form';

import { useConfig } from '#/core/config/ConfigProvider';
import { useUser } from '#/core/member/UserProvider';
import type { UserRecord } from '#/core/member/userSlice';
import type { ScreenNames } from '#/core/ScreenNames';
import type { RouteParams } from '#/navigation/routeParams';
import type { DeliveryCheckoutData } from '#/orders/placing/useDeliveryOrderRequest';
import { readOrderChoices, useKeptOrderChoices } from '#/screens/checkout/form/orderChoices';
import { generateDeliveryCheckoutSchema, generatePhoneSchema } from '#/ui-kit/forms/schemas';
import type { DeliveryCheckoutFormValues } from '#/ui-kit/forms/schemas';

export type DeliveryFormControl = Control<
  DeliveryCheckoutFormValues,
  unknown,
  DeliveryCheckoutData
>;

type OtpStatus = NonNullable<RouteParams[ScreenNames.deliveryCheckout]>['otpStatus'];

/** Riders call UK mobiles only; a member without a number has nothing to verify. */
const isNumberVerified = ({ phone, isPhoneVerified }: Partial<UserRecord> = {}) =>
  isPhoneVerified === true &&
  (phone === null || generatePhoneSchema(true).safeParse(phone).success);

/** The form with the customer's details for a delivery. */
export function useDeliveryForm(otpStatus: OtpStatus) {
  const { user } = useUser();
  const { enablePhoneVerificationForCheckout, formSettings } = useConfig();
  const isVerified = isNumberVerified(user ?? undefined);
  const phone = user?.phone ?? '';
  const { paymentMethod, driverInstructions = '' } = readOrderChoices();

  const form = useForm<DeliveryCheckoutFormValues, unknown, DeliveryCheckoutData>({
    resolver: zodResolver(
      generateDeliveryCheckoutSchema({
        otpEnabled: enablePhoneVerificationForCheckout,
        contactNumberVerified: isVerified,
        nameRegExp: formSettings.nameRegExp,
        otpSkipped: otpStatus === 'skipped',
      }),
    ),
    mode: 'all',
    defaultValues: {
      firstName: user?.firstName,
      lastName: user?.lastName,
      contactNumber: phone,
      paymentMethod,
      driverInstructions,
    },
  });
  useKeptOrderChoices(form.subscribe);

  const takeNumber = useEffectEvent(async () => {
    if (!phone) return;
    form.setValue('contactNumber', phone);
    await form.trigger(['contactNumber', 'skipped']);
  });
  useEffect(() => void takeNumber(), [phone, isVerified]);

  const { trigger } = form;
  useEffect(() => {
    if (otpStatus) void trigger();
  }, [otpStatus, trigger]);

  return { form, isNumberVerified: isVerified };
}
