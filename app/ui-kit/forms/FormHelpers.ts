export type FormFieldStatus = 'untouched' | 'valid' | 'invalid';

/** What the form's state says about one field, as far as the field draws it. */
export type FormFieldState = {
  isTouched: boolean;
  error?: FieldFailure & {
    /** An option fails on its members. */
    value?: FieldFailure;
    id?: FieldFailure;
  };
};

type FieldFailure = { message?: string };

export type SubmissionState = { isSubmitting: boolean; isSubmitSuccessful: boolean };

function getCombinedFieldStatus(
  { isSubmitting, isSubmitSuccessful }: SubmissionState,
  { isTouched }: FormFieldState,
  errorText?: string,
): FormFieldStatus {
  if (errorText) return 'invalid';
  return isSubmitting || isSubmitSuccessful || isTouched ? 'valid' : 'untouched';
}

export const FormHelpers = { getCombinedFieldStatus };

export default FormHelpers;
