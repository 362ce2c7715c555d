import { zodResolver } from '@hookform/resolvers/zod';
import { useNavigation } from '@react-navigation/native';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useCreateAddress } from '#/ordering/CreateAddressProvider';
import { ManualAddressFields } from '#/screens/createAddress/ManualAddressFields';
import { generateManualAddressSchema } from '#/screens/createAddress/manualAddressSchema';
import { Text } from '#/ui-kit/components/texts/Text';
import { ControlledInput, ControlledPicker } from '#/ui-kit/forms/ControlledFields';
import { focusNextField } from '#/ui-kit/forms/focusNextField';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import { CountryOptions } from '#/ui-kit/forms/schemas';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  submit: 'Button:SubmitManualAddress',
  addressName: 'Input:addressName',
  houseNumber: 'Input:houseNumber',
  buildingName: 'Input:buildingName',
  streetName: 'Input:streetName',
  town: 'Input:town',
  county: 'Input:county',
  postcode: 'Input:postCode',
  country: 'Pressable:Country',
} as const;

/** Takes an address that the look-up doesn't know: for bills only, not for deliveries. */
export function ManualEntryScreen() {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { addressNameMinLength, addressNameMaxLength } = useConfig();
  const { setAddress, setAddressName, setMetadata } = useCreateAddress();
  const { control, formState, handleSubmit, setFocus } = useForm({
    resolver: zodResolver(generateManualAddressSchema(addressNameMinLength, addressNameMaxLength)),
    mode: 'all',
    defaultValues: { country: CountryOptions[0] },
  });

  const save = handleSubmit((form) => {
    setAddressName(form.addressName);
    setAddress({
      number: form.houseNumber,
      buildingName: form.buildingName,
      street: form.streetName,
      postTown: form.town,
      county: form.county,
      postCode: form.postcode,
    });
    setMetadata({ isBilling: true, isDelivery: false, paymentCode: form.country.value });
    navigate(ScreenNames.saveAddressModal, {});
  });

  function submit() {
    trackEvent(events.manual_address_submit_button);
    void save();
  }

  function drawField(name: keyof typeof ManualAddressFields) {
    const { label, isRequired, next, input } = ManualAddressFields[name];
    return (
      <ControlledInput
        control={control}
        name={name}
        fieldText={localizeString(label)}
        isRequired={isRequired}
        textInputProps={{
          ...input,
          ...focusNextField(next, setFocus),
          testID: testIds[name],
        }}
      />
    );
  }

  return (
    <FormWrapper>
      <Text type="title" accessibilityRole="header">
        {localizeString('addressManualEntry.title')}
      </Text>
      <Text type="medium" style={styles.paragraph}>
        {localizeString('addressManualEntry.description')}
      </Text>
      <Text type="mediumBold" style={styles.paragraph}>
        {localizeString('addressManualEntry.manditoryDescription')}
      </Text>
      {drawField('addressName')}
      <View style={styles.row}>
        <View style={styles.houseNumber}>{drawField('houseNumber')}</View>
        <View style={styles.buildingName}>{drawField('buildingName')}</View>
      </View>
      {drawField('streetName')}
      {drawField('town')}
      {drawField('county')}
      {drawField('postcode')}
      <ControlledPicker
        control={control}
        name="country"
        fieldText={localizeString('addressManualEntry.fieldNameCountry')}
        isRequired
        data={CountryOptions}
        pressableTestID={testIds.country}
      />
      <FormButton
        text={localizeString('addressManualEntry.submitButtonText')}
        isValid={formState.isValid}
        invalidBackgroundColor="black"
        onPress={submit}
        testID={testIds.submit}
      />
    </FormWrapper>
  );
}

const styles = StyleSheet.create({
  paragraph: { marginTop: spacing.small, marginBottom: spacing.small },
  row: { flexDirection: 'row', gap: spacing.small },
  houseNumber: { flex: 4 },
  buildingName: { flex: 6 },
});
