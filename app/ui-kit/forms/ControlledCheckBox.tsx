import type { ComponentProps } from 'react';
import { useController } from 'react-hook-form';
import type { Control, FieldPathByValue, FieldValues } from 'react-hook-form';

import { FormCheckBox } from '#/ui-kit/forms/FormCheckBox';

type Props<Values extends FieldValues, Context, Result> = {
  control: Control<Values, Context, Result>;
  name: FieldPathByValue<Values, boolean | undefined>;
} & Omit<ComponentProps<typeof FormCheckBox>, 'field' | 'fieldState'>;

/** A check box that holds a value of the form. */
export function ControlledCheckBox<Values extends FieldValues, Context, Result>({
  control,
  name,
  ...props
}: Props<Values, Context, Result>) {
  return <FormCheckBox {...useController({ control, name })} {...props} />;
}
