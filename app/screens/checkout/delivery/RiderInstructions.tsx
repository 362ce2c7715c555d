import { useController } from 'react-hook-form';
import { StyleSheet } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryFormControl } from '#/screens/checkout/delivery/useDeliveryForm';
import { FormInput } from '#/ui-kit/forms/FormInput';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { driverMessage: 'CheckoutVEXADelivery:DriverMessage' } as const;

/** What the rider should know, such as where the door is. */
export function RiderInstructions({ control }: { control: DeliveryFormControl }) {
  const { trackEvent } = useEventTracker();
  const form = useController({ control, name: 'driverInstructions' });
  return (
    <FormInput
      {...form}
      fieldText={localizeString('checkoutVexaDelivery.driverInstructions')}
      textInputProps={{
        multiline: true,
        maxLength: 124,
        submitBehavior: 'blurAndSubmit',
        placeholder: localizeString('checkoutVexaDelivery.driverInstructionsPlaceholder'),
        onEndEditing: () =>
          trackEvent(events.checkoutFormFill, { actionName: actions.checkout.driverMessage }),
        style: styles.text,
        testID: testIds.driverMessage,
      }}
    />
  );
}

const styles = StyleSheet.create({ text: { minHeight: 72, paddingVertical: spacing.small } });
