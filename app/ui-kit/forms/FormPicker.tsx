import { useNavigation, type NavigationProp } from '@react-navigation/native';
import { useId, useRef, useState, type Ref } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { FormFieldBorder } from '#/ui-kit/forms/FormFieldBorder';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import { FormFieldHeader } from '#/ui-kit/forms/FormFieldHeader';
import { FormFieldRightSection } from '#/ui-kit/forms/FormFieldRightSection';
import { FormHelpers, type FormFieldState, type SubmissionState } from '#/ui-kit/forms/FormHelpers';
import { useFieldHandle, type FieldHandle } from '#/ui-kit/forms/formScroll';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors, spacing, typography } from '#/ui-kit/theme/theme';

export const testIds = {
  pressable: 'Pressable:DropDownContainer',
  picker: 'Picker:FormField',
} as const;

export type PickerOption = { label: string; value: string };

/** The route parameters of the option picker's screen. */
export type OptionPickerParams = {
  options: readonly PickerOption[];
  defaultOption?: PickerOption;
  headerText: string;
  descriptiveText?: string;
  confirmationButtonText?: string;
  showValues?: boolean;
  onSelectionComplete: (option: PickerOption) => void;
};

type Routes = { [ScreenNames.optionPicker]: OptionPickerParams };

type Props = {
  /** The form library's props for the field, like `fieldState` and `formState`. */
  field: {
    value?: PickerOption | null;
    onChange: (option: PickerOption) => void;
    ref?: Ref<FieldHandle>;
  };
  fieldState: FormFieldState;
  formState: SubmissionState;
  fieldText: string;
  descriptiveText?: string;
  data: readonly PickerOption[];
  /** Marked as chosen in the picker while the field has no value. */
  defaultValue?: PickerOption;
  isRequired?: boolean;
  closedDisplay?: keyof PickerOption;
  showValues?: boolean;
  onPickerClose?: () => void;
  pressableTestID?: string;
};

/** A form field whose value the customer chooses from a list on a separate screen. */
export function FormPicker({
  field,
  fieldState,
  formState,
  fieldText,
  descriptiveText,
  data,
  defaultValue,
  isRequired = false,
  closedDisplay = 'label',
  showValues = false,
  onPickerClose,
  pressableTestID,
}: Props) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const [isFocused, setIsFocused] = useState(false);
  const errorId = useId();
  const box = useRef<View>(null);
  useFieldHandle(field.ref, box);
  const { error } = fieldState;
  const errorText = error?.message || error?.value?.message || error?.id?.message;
  const shownText = field.value?.[closedDisplay];

  function openPicker() {
    navigation.navigate(ScreenNames.optionPicker, {
      options: data,
      defaultOption: field.value ?? defaultValue,
      headerText: fieldText,
      descriptiveText,
      showValues,
      onSelectionComplete: (option) => {
        field.onChange(option);
        onPickerClose?.();
      },
    });
    Keyboard.dismiss();
  }

  return (
    <View ref={box} style={styles.field}>
      <View style={styles.header}>
        <FormFieldHeader label={isRequired ? `${fieldText}*` : fieldText} />
      </View>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={[fieldText, shownText].filter(Boolean).join(', ')}
        aria-describedby={errorId}
        accessibilityHint={errorText}
        onPress={openPicker}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        style={styles.pressable}
        testID={pressableTestID}
      >
        <FormFieldBorder
          isFocused={isFocused}
          formStatus={FormHelpers.getCombinedFieldStatus(formState, fieldState, errorText)}
        >
          <Text numberOfLines={1} style={styles.text}>
            {shownText}
          </Text>
          <FormFieldRightSection iconName="arrowDown" />
        </FormFieldBorder>
      </Pressable>
      <FormFieldError errorText={errorText} renderEmptyErrorText nativeID={errorId} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: spacing.xSmall },
  header: { marginBottom: 4 },
  // `FormFieldBorder` shows the focus.
  pressable: { outlineStyle: 'solid', outlineWidth: 0 },
  text: {
    ...fontStyle(typography.large.fontFamily, typography.large.fontWeight),
    flex: 1,
    fontSize: 16,
    color: colors.primary,
    paddingLeft: spacing.medium,
    paddingRight: 28,
  },
});
