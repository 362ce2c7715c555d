import type { ComponentProps } from 'react';
import { useController } from 'react-hook-form';
import type { Control, FieldPathByValue, FieldValues } from 'react-hook-form';

import { FormPicker, type PickerOption } from '#/ui-kit/forms/FormPicker';

type Props<Values extends FieldValues, Context, Result> = {
  control: Control<Values, Context, Result>;
  name: FieldPathByValue<Values, PickerOption | null | undefined>;
} & Omit<ComponentProps<typeof FormPicker>, 'field' | 'fieldState' | 'formState'>;

/** A picker that holds a value of the form. */
export function ControlledPicker<Values extends FieldValues, Context, Result>({
  control,
  name,
  ...props
}: Props<Values, Context, Result>) {
  return <FormPicker {...useController({ control, name })} {...props} />;
}
