import { zodResolver } from '@hookform/resolvers/zod';
import {
  NavigationContainer,
  NavigationIndependentTree,
  type StaticScreenProps,
  useNavigation,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useState } from 'react';
import { Controller, useForm } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { z } from 'zod';

import { ScreenNames } from '#/core/ScreenNames';
import type { Samples } from '#/stories/samples';
import { ControlledInput, ControlledPicker } from '#/ui-kit/forms/ControlledFields';
import { ErrorLine } from '#/ui-kit/forms/ErrorLine';
import { FormButton } from '#/ui-kit/forms/FormButton';
import { FormInput } from '#/ui-kit/forms/FormInput';
import type { OptionPickerParams } from '#/ui-kit/forms/FormPicker';
import { FormWrapper } from '#/ui-kit/forms/FormWrapper';
import {
  CountryOptions,
  generateBillingDetailsSchema,
  generateEmailSchema,
  generateNameSchema,
  generatePhoneSchema,
} from '#/ui-kit/forms/schemas';
import { RadioInput } from '#/ui-kit/galleryOnly/inputs/RadioInput';
import { spacing } from '#/ui-kit/theme/theme';

function generateSchema() {
  return generateBillingDetailsSchema()
    .pick({ postcode: true, country: true })
    .extend({
      name: generateNameSchema(),
      email: generateEmailSchema(),
      phone: generatePhoneSchema(true),
      password: z.string('Choose a password').min(8, 'At least 8 characters'),
    });
}

function FormScreen() {
  const [sent, setSent] = useState('');
  const { control, formState, handleSubmit } = useForm({
    resolver: zodResolver(generateSchema()),
    mode: 'all',
    defaultValues: { name: '', email: '', phone: '', password: '', postcode: '' },
  });
  return (
    <FormWrapper>
      <ControlledInput control={control} name="name" fieldText="Name" isRequired />
      <ControlledInput
        control={control}
        name="email"
        fieldText="E-mail"
        isRequired
        textInputProps={{ keyboardType: 'email-address', placeholder: 'sam@example.com' }}
      />
      <Controller
        control={control}
        name="phone"
        render={(form) => (
          <FormInput
            {...form}
            fieldText="Mobile number"
            infoText={form.field.value && 'Not Verified'}
            textInputProps={{ keyboardType: 'phone-pad' }}
          />
        )}
      />
      <ControlledInput
        control={control}
        name="password"
        fieldText="Password"
        description="Keep it to yourself."
        textInputProps={{ secureTextEntry: true }}
      />
      <ControlledInput control={control} name="postcode" fieldText="Postcode" />
      <ControlledPicker
        control={control}
        name="country"
        fieldText="Country"
        data={CountryOptions}
        defaultValue={CountryOptions[0]}
      />
      <FormButton
        text={sent || 'Continue'}
        isValid={formState.isValid}
        isLoading={formState.isSubmitting}
        onPress={handleSubmit(({ email }) => setSent(`Sent as ${email}`))}
      />
    </FormWrapper>
  );
}

/** Stands in for the app's own screen of options. */
function OptionsScreen({ route }: StaticScreenProps<OptionPickerParams>) {
  const { options, defaultOption, onSelectionComplete } = route.params;
  const navigation = useNavigation();
  return (
    <ScrollView>
      {options.map((option) => (
        <RadioInput
          key={option.value}
          label={option.label}
          checked={option.value === defaultOption?.value}
          onPress={() => {
            onSelectionComplete(option);
            navigation.goBack();
          }}
        />
      ))}
    </ScrollView>
  );
}

const Stack = createNativeStackNavigator<{
  Form: undefined;
  [ScreenNames.optionPicker]: OptionPickerParams;
}>();

export const samples: Samples = {
  title: 'Forms',
  pieces: {
    'A form with every kind of field': () => (
      <View style={{ height: 860 }}>
        <NavigationIndependentTree>
          <NavigationContainer documentTitle={{ enabled: false }}>
            <Stack.Navigator>
              <Stack.Screen name="Form" component={FormScreen} />
              <Stack.Screen name={ScreenNames.optionPicker} component={OptionsScreen} />
            </Stack.Navigator>
          </NavigationContainer>
        </NavigationIndependentTree>
      </View>
    ),
    ErrorLine: () => (
      <View style={{ gap: spacing.xSmall }}>
        <ErrorLine>Please select a service type to continue</ErrorLine>
        <ErrorLine icon="newErrorOutline" type="small">
          There was an issue creating your account. Please check what you have filled in.
        </ErrorLine>
      </View>
    ),
    FormButton: () => (
      <View style={{ gap: spacing.xSmall }}>
        <FormButton text="Invalid" onPress={() => {}} />
        <FormButton text="Valid" isValid onPress={() => {}} />
        <FormButton text="Loading" isLoading onPress={() => {}} />
        <FormButton text="Medium" buttonSize="medium" isValid onPress={() => {}} />
      </View>
    ),
  },
};
