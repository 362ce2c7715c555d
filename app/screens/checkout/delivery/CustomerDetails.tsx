import { use, useEffect, useEffectEvent, useRef } from 'react';
import { useController, useFormState, useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { DetailRow } from '#/screens/checkout/delivery/DetailRow';
import { PhoneNumberField } from '#/screens/checkout/delivery/PhoneNumberField';
import type { DeliveryFormControl } from '#/screens/checkout/delivery/useDeliveryForm';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormScrollContext } from '#/ui-kit/forms/formScroll';
import { spacing } from '#/ui-kit/theme/theme';

type Props = { control: DeliveryFormControl; isNumberVerified: boolean };

/** Whom the rider looks for, and how to reach them. */
export function CustomerDetails({ control, isNumberVerified }: Props) {
  const name = useWatch({ control, name: ['firstName', 'lastName'] });
  const phone = useController({ control, name: 'contactNumber' });
  const { errors, submitCount } = useFormState({ control });
  const section = useRef<View>(null);
  const scrollTo = use(FormScrollContext);

  // This error belongs to no field, so the form can't scroll to it at a press on the pay button.
  const missingVerification = errors.skipped?.message;
  const showSection = useEffectEvent(() => section.current && scrollTo(section.current));
  useEffect(() => {
    if (missingVerification) showSection();
  }, [missingVerification, submitCount]);

  return (
    <View ref={section} style={styles.section}>
      <Text type="title" accessibilityRole="header">
        {localizeString('checkoutVexaDelivery.yourDetailsTitle')}
      </Text>
      <Text type="medium">{localizeString('checkoutVexaDelivery.yourDetailsUsageText')}</Text>
      <DetailRow icon="quillonLogo" label={localizeString('checkoutVexaDelivery.customerName')}>
        {name.join(' ')}
      </DetailRow>
      <PhoneNumberField
        {...phone}
        isNumberVerified={isNumberVerified}
        extraErrorText={missingVerification}
      />
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: spacing.xSmall } });
