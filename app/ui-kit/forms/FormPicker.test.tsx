import { createStaticNavigation, type StaticScreenProps } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { FormPicker, type OptionPickerParams, type PickerOption } from '#/ui-kit/forms/FormPicker';

const uk = { label: 'United Kingdom', value: '+44' };
const ireland = { label: 'Ireland', value: '+353' };

function FormScreen() {
  const [value, onChange] = useState<PickerOption>();
  return (
    <FormPicker
      field={{ value, onChange }}
      fieldState={{ isTouched: false, error: value ? undefined : { value: { message: 'Choose' } } }}
      formState={{ isSubmitting: false, isSubmitSuccessful: false }}
      fieldText="Country"
      data={[uk, ireland]}
      defaultValue={uk}
      closedDisplay="value"
    />
  );
}

function OptionsScreen({ route }: StaticScreenProps<OptionPickerParams>) {
  const { defaultOption, onSelectionComplete } = route.params;
  return <Text onPress={() => onSelectionComplete(ireland)}>Chosen: {defaultOption?.label}</Text>;
}

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: { Form: FormScreen, [ScreenNames.optionPicker]: OptionsScreen },
  }),
);

// The navigation warns that a route's functions can't be stored, which isn't needed.
beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());

test('the picker opens with the default, and later with the chosen option', () => {
  render(<Navigation />);
  expect(screen.getByText('Choose')).toBeVisible();

  fireEvent.press(screen.getByLabelText('Country'));
  fireEvent.press(screen.getByText('Chosen: United Kingdom'));
  fireEvent.press(screen.getByLabelText('Country, +353', { includeHiddenElements: true }));
  expect(screen.getByText('Chosen: Ireland')).toBeVisible();
  expect(screen.queryByText('Choose', { includeHiddenElements: true })).toBeNull();
});
