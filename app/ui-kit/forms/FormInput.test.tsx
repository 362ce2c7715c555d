import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { FormInput, testIds } from '#/ui-kit/forms/FormInput';
import { colors } from '#/ui-kit/theme/theme';

const field = { value: 'secret', onChange: jest.fn(), onBlur: jest.fn() };
const untouched = { isTouched: false };
const idle = { isSubmitting: false, isSubmitSuccessful: false };

function renderField(props: Partial<ComponentProps<typeof FormInput>>) {
  render(
    <FormInput
      field={field}
      fieldState={untouched}
      formState={idle}
      fieldText="Code"
      testID="box"
      {...props}
    />,
  );
}

const failed = { isTouched: true, error: { message: 'Too short' } };

test.each([
  ['untouched', {}, '#EAEAEA', null],
  ['touched and right', { fieldState: { isTouched: true } }, colors.green, null],
  [
    'right once the form is sent',
    { formState: { ...idle, isSubmitting: true } },
    colors.green,
    null,
  ],
  ['refused from outside', { errorOverride: 'Taken' }, '#E31E26', 'Taken'],
  ['wrong twice', { fieldState: failed, errorOverride: 'Taken' }, '#E31E26', 'Too short'],
  ['wrong beside a note', { fieldState: failed, infoText: 'Note' }, '#E31E26', 'Too short'],
])('a field that is %s', (_, props, borderColor, error) => {
  renderField(props);
  expect(screen.getByTestId('box')).toHaveStyle({ borderColor });
  if (error) expect(screen.getByText(error)).toBeVisible();
});

test('a password stays masked until the customer wants to see it', () => {
  renderField({ textInputProps: { secureTextEntry: true } });
  const isMasked = () => screen.getByTestId(testIds.textInput).props.secureTextEntry;
  expect(isMasked()).toBe(true);
  fireEvent.press(screen.getByText(/show/));
  expect(isMasked()).toBe(false);
  fireEvent.press(screen.getByText(/hide/));
  expect(isMasked()).toBe(true);
});
