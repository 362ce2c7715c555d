import { useId, useRef, useState } from 'react';
import { StyleSheet, View, type View as ViewHandle } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { InputContainer } from '#/ui-kit/components/inputs/InputContainer';
import { InputFeedbackMessage } from '#/ui-kit/components/inputs/InputFeedbackMessage';
import { InputLabel } from '#/ui-kit/components/inputs/InputLabel';
import {
  PasswordToggleButton,
  PasswordToggleLabel,
} from '#/ui-kit/components/inputs/PasswordToggleButton';
import {
  TextInputField,
  TextInputFieldCalendarIcon,
  type PlatformTextInputProps,
} from '#/ui-kit/components/inputs/TextInputField';
import { Text } from '#/ui-kit/components/texts/Text';
import type { Length } from '#/ui-kit/theme/lengths';
import { colors } from '#/ui-kit/theme/theme';

export type TextInputProps = PlatformTextInputProps & {
  type?: 'text' | 'date';
  /** The field's id in a browser, which fills it in by this. */
  name?: string;
  label?: string;
  isRequired?: boolean;
  error?: boolean;
  /** Shows while `error` is set; by default it asks the customer to fill in the field. */
  feedbackMessage?: string;
  description?: string;
  disabled?: boolean;
  /** Called on focus with the field's position in its parent, so that a screen can scroll to it. */
  onFocusWithPosition?: (y: number) => void;
  showPasswordToggle?: boolean;
  isPasswordVisible?: boolean;
  togglePasswordVisibility?: () => void;
  toggleLabel?: string;
  disableBorderBottom?: boolean;
  disableMarginBottom?: boolean;
  disablePaddingBottom?: boolean;
  py?: Length;
};

/** An underlined text field whose label moves up when the field is used. */
export function TextInput({
  type = 'text',
  name,
  label = '',
  isRequired = false,
  placeholder,
  value,
  error = false,
  feedbackMessage = localizeString('forms.fieldIncomplete'),
  description,
  disabled = false,
  onFocus,
  onBlur,
  onFocusWithPosition,
  showPasswordToggle = false,
  isPasswordVisible = false,
  togglePasswordVisibility,
  toggleLabel,
  secureTextEntry,
  disableBorderBottom,
  disableMarginBottom,
  disablePaddingBottom,
  py = 0,
  ...fieldProps
}: TextInputProps) {
  const container = useRef<ViewHandle>(null);
  const [isFocused, setIsFocused] = useState(false);
  const messageId = useId();
  const message = error
    ? feedbackMessage || localizeString('forms.fieldMissing', { label })
    : undefined;
  useAnnouncement(message);

  return (
    <InputContainer ref={container} py={py} disableMarginBottom={disableMarginBottom}>
      {label ? (
        <InputLabel
          isInputActive={isFocused || Boolean(value)}
          isPlaceHolder={!placeholder}
          error={error}
        >
          {isRequired ? `${label}*` : label}
        </InputLabel>
      ) : null}
      <View style={styles.row}>
        <TextInputField
          id={name}
          accessibilityLabel={label || placeholder}
          aria-invalid={error}
          aria-describedby={error ? messageId : undefined}
          accessibilityHint={message}
          placeholder={placeholder}
          placeholderTextColor={colors.inactiveGray}
          keyboardType="ascii-capable"
          editable={!disabled}
          value={value}
          disabled={disabled}
          error={error}
          showPasswordToggle={showPasswordToggle}
          disableBorderBottom={disableBorderBottom}
          disablePaddingBottom={disablePaddingBottom}
          {...fieldProps}
          secureTextEntry={secureTextEntry && !isPasswordVisible}
          onFocus={(event) => {
            setIsFocused(true);
            onFocus?.(event);
            if (onFocusWithPosition) container.current?.measure((_, y) => onFocusWithPosition(y));
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
        />
        {showPasswordToggle && (
          <PasswordToggleButton onPress={togglePasswordVisibility}>
            <PasswordToggleLabel>{toggleLabel}</PasswordToggleLabel>
          </PasswordToggleButton>
        )}
        {type === 'date' && <TextInputFieldCalendarIcon />}
      </View>
      {error && (
        <View style={styles.message}>
          <Icon name="errorOutline" size={14} colorName="error" />
          <InputFeedbackMessage error nativeID={messageId}>
            {message}
          </InputFeedbackMessage>
        </View>
      )}
      {description ? (
        <Text type="small" alignSelf="flex-start">
          {description}
        </Text>
      ) : null}
    </InputContainer>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', zIndex: 1 },
  message: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start' },
});
