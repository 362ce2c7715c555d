import type { ComponentProps } from 'react';
import { useController } from 'react-hook-form';
import type { Control, FieldPathByValue, FieldValues } from 'react-hook-form';

import { FormCheckBox } from '#/ui-kit/forms/FormCheckBox';
import { FormInput } from '#/ui-kit/forms/FormInput';
import { FormPicker, type PickerOption } from '#/ui-kit/forms/FormPicker';

/** Replaces a field's form state by the form's `control` and the name of the value. */
type Controlled<Props, Value, Values extends FieldValues> = {
  control: Control<Values, unknown, unknown>;
  name: FieldPathByValue<Values, Value | undefined>;
} & Omit<Props, 'field' | 'fieldState' | 'formState'>;

/** A text field that is bound to a value of the form. */
export function ControlledInput<Values extends FieldValues>({
  control,
  name,
  ...props
}: Controlled<ComponentProps<typeof FormInput>, string | null, Values>) {
  return <FormInput {...useController({ control, name })} {...props} />;
}

/** A picker that is bound to a value of the form. */
export function ControlledPicker<Values extends FieldValues>({
  control,
  name,
  ...props
}: Controlled<ComponentProps<typeof FormPicker>, PickerOption | null, Values>) {
  return <FormPicker {...useController({ control, name })} {...props} />;
}

/** A check box that is bound to a value of the form. */
export function ControlledCheckBox<Values extends FieldValues>({
  control,
  name,
  ...props
}: Controlled<ComponentProps<typeof FormCheckBox>, boolean, Values>) {
  return <FormCheckBox {...useController({ control, name })} {...props} />;
}
