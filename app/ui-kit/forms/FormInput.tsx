import { useId, useRef, useState, type ComponentType, type Ref } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import type { PlatformTextInputProps } from '#/ui-kit/components/inputs/TextInputField';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormFieldBorder } from '#/ui-kit/forms/FormFieldBorder';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import { FormFieldHeader, type FormFieldHeaderProps } from '#/ui-kit/forms/FormFieldHeader';
import { FormFieldRightSection } from '#/ui-kit/forms/FormFieldRightSection';
import {
  FormHelpers,
  type FormFieldState,
  type FormFieldStatus,
  type SubmissionState,
} from '#/ui-kit/forms/FormHelpers';
import { useFieldHandle, type FieldHandle } from '#/ui-kit/forms/formScroll';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { fontStyle } from '#/ui-kit/theme/fonts';
import { colors, spacing, typography } from '#/ui-kit/theme/theme';

export const testIds = {
  textInput: 'TextInput:FormField',
} as const;

type Props = {
  /** The form library's props for the field, like `fieldState` and `formState`. */
  field: {
    value?: string | null;
    onChange: (text: string) => void;
    onBlur: () => void;
    ref?: Ref<FieldHandle>;
  };
  fieldState: FormFieldState;
  formState: SubmissionState;
  fieldText: string;
  isRequired?: boolean;
  description?: string;
  /** An error from outside the form, which shows while the form has none for this field. */
  errorOverride?: string;
  infoText?: string;
  textInputProps?: Omit<PlatformTextInputProps, 'ref'>;
  fieldHeaderComponent?: ComponentType<FormFieldHeaderProps>;
  testID?: string;
};

/** Keeps phones from changing a password while it shows: typed hidden, it would be another one. */
const asTyped = {
  autoCapitalize: 'none',
  spellCheck: false,
  // iPhones' other keyboards make typographic signs of quotes and dashes.
  keyboardType: 'ascii-capable',
} as const;

const statusGlyphs: Record<FormFieldStatus, { iconName?: IconName; color?: string }> = {
  untouched: {},
  valid: { iconName: 'checkedRadioButtonOutlined', color: colors.green },
  invalid: { iconName: 'newErrorOutline', color: colors.error },
};

/** A text field of a form, with its label, status and error. */
export function FormInput({
  field,
  fieldState,
  formState,
  fieldText,
  isRequired = false,
  description,
  errorOverride,
  infoText,
  textInputProps,
  fieldHeaderComponent: Header = FormFieldHeader,
  testID,
}: Props) {
  const isSecret = textInputProps?.secureTextEntry ?? false;
  const [isMasked, setIsMasked] = useState(isSecret);
  const [endWidth, setEndWidth] = useState(0);
  const errorId = useId();
  const box = useRef<View>(null);
  const input = useRef<TextInput>(null);
  useFieldHandle(field.ref, box, input);

  const errorText = fieldState.error?.message || errorOverride;
  const status = FormHelpers.getCombinedFieldStatus(formState, fieldState, errorText);
  const glyph = infoText
    ? { iconName: 'newErrorOutline' as const, color: colors.darkerGray }
    : statusGlyphs[status];

  return (
    <View ref={box} style={styles.field}>
      <View style={styles.header}>
        <Header label={isRequired ? `${fieldText}*` : fieldText} />
      </View>
      <FormFieldBorder formStatus={status} testID={testID}>
        <TextInput
          ref={input}
          accessibilityLabel={fieldText}
          aria-invalid={status === 'invalid'}
          aria-describedby={errorId}
          accessibilityHint={errorText}
          placeholderTextColor={colors.inactiveGray}
          onChangeText={field.onChange}
          onBlur={field.onBlur}
          value={field.value ?? ''}
          // Phones would take names and addresses for misspelt words.
          autoCorrect={textInputProps?.multiline ?? false}
          {...(isSecret && asTyped)}
          {...textInputProps}
          secureTextEntry={isMasked}
          style={[
            styles.input,
            { paddingRight: Math.max(28, endWidth + 18) },
            textInputProps?.editable === false && styles.readOnly,
            textInputProps?.style,
          ]}
          testID={textInputProps?.testID ?? testIds.textInput}
        />
        <FormFieldRightSection
          {...glyph}
          infoText={infoText}
          secureTextEntry={isSecret ? isMasked : undefined}
          onPasswordToggle={() => setIsMasked(!isMasked)}
          onLayout={({ nativeEvent }) => setEndWidth(nativeEvent.layout.width)}
        />
      </FormFieldBorder>
      <FormFieldError errorText={errorText} renderEmptyErrorText nativeID={errorId} />
      {description ? (
        <Text type="small" style={styles.description}>
          {description}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: spacing.xSmall },
  header: { marginBottom: 4 },
  input: {
    ...fontStyle(typography.large.fontFamily, typography.large.fontWeight),
    flex: 1,
    // Without this a browser keeps room for twenty letters, whatever their size is.
    minWidth: 0,
    minHeight: 48,
    fontSize: 16,
    color: colors.primary,
    paddingLeft: spacing.medium,
    backgroundColor: colors.white,
    zIndex: 1,
    // `FormFieldBorder` shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  description: { marginBottom: spacing.medium },
  readOnly: { backgroundColor: colors.lighterGray2 },
});
