import { useRef } from 'react';
import { useController } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DetailRow } from '#/screens/checkout/delivery/DetailRow';
import { PhoneNumberField } from '#/screens/checkout/delivery/PhoneNumberField';
import type { DeliveryFormControl } from '#/screens/checkout/delivery/useDeliveryForm';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import type { FormFieldState } from '#/ui-kit/forms/FormHelpers';
import { useFieldHandle } from '#/ui-kit/forms/formScroll';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { control: DeliveryFormControl; isNumberVerified: boolean };

function NameError({ label, error }: FormFieldState & { label: string }) {
  return <FormFieldError errorText={error && `${localizeString(label)}: ${error.message}`} />;
}

/** Whom the rider looks for, and how to reach them. */
export function CustomerDetails({ control, isNumberVerified }: Props) {
  const firstName = useController({ control, name: 'firstName' });
  const lastName = useController({ control, name: 'lastName' });
  const phone = useController({ control, name: 'contactNumber' });
  const verification = useController({ control, name: 'skipped' });
  // What can't be typed here may stand in the way of the order, too.
  const section = useRef<View>(null);
  useFieldHandle(firstName.field.ref, section);
  useFieldHandle(lastName.field.ref, section);
  useFieldHandle(verification.field.ref, section);

  return (
    <View ref={section} style={styles.section}>
      <Text type="title" accessibilityRole="header">
        {localizeString('checkoutVexaDelivery.yourDetailsTitle')}
      </Text>
      <Text type="medium">{localizeString('checkoutVexaDelivery.yourDetailsUsageText')}</Text>
      <DetailRow icon="quillonLogo" label={localizeString('checkoutVexaDelivery.customerName')}>
        {[firstName.field.value, lastName.field.value].join(' ')}
      </DetailRow>
      <NameError label="signUpEmail.firstNameLabel" {...firstName.fieldState} />
      <NameError label="signUpEmail.lastNameLabel" {...lastName.fieldState} />
      <PhoneNumberField
        {...phone}
        isNumberVerified={isNumberVerified}
        extraErrorText={verification.fieldState.error?.message}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.xSmall } });
