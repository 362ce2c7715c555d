import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Controller, useForm } from 'react-hook-form';
import { Text } from 'react-native';

import { FormInput } from '#/ui-kit/forms/FormInput';
import { FormScrollContext } from '#/ui-kit/forms/formScroll';

function Form() {
  const { control, handleSubmit } = useForm({ defaultValues: { town: '' } });
  return (
    <>
      <Controller
        control={control}
        name="town"
        rules={{ required: 'Missing' }}
        render={(form) => <FormInput {...form} fieldText="Town" />}
      />
      <Text onPress={handleSubmit(() => {})}>Continue</Text>
    </>
  );
}

test('submitting an incomplete form scrolls to the first error', async () => {
  const scrollTo = jest.fn();
  render(<Form />, {
    wrapper: ({ children }) => <FormScrollContext value={scrollTo}>{children}</FormScrollContext>,
  });
  fireEvent.press(screen.getByText('Continue'));
  await waitFor(() => expect(scrollTo).toHaveBeenCalled());
});
