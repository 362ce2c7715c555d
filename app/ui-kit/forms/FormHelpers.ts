export type FormFieldStatus = 'untouched' | 'valid' | 'invalid';

/** What a field needs of the form library's state. */
export type FormFieldState = {
  isTouched: boolean;
  error?: FieldFailure & {
    /** For a picker's option the errors are on its members. */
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
