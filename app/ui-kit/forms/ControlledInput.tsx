import type { ComponentProps } from 'react';
import { useController } from 'react-hook-form';
import type { Control, FieldPathByValue, FieldValues } from 'react-hook-form';

import { FormInput } from '#/ui-kit/forms/FormInput';

type Props<Values extends FieldValues, Context, Result> = {
  control: Control<Values, Context, Result>;
  name: FieldPathByValue<Values, string | null | undefined>;
} & Omit<ComponentProps<typeof FormInput>, 'field' | 'fieldState' | 'formState'>;

/** A text field that holds a value of the form. */
export function ControlledInput<Values extends FieldValues, Context, Result>({
  control,
  name,
  ...props
}: Props<Values, Context, Result>) {
  return <FormInput {...useController({ control, name })} {...props} />;
}
