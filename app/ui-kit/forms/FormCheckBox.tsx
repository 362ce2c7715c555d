import { useId, type ReactNode } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import type { FormFieldState } from '#/ui-kit/forms/FormHelpers';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  /** The form library's props for the field, like `fieldState`. */
  field: { value?: boolean; onChange: (isChecked: boolean) => void };
  fieldState?: FormFieldState;
  checkPosition?: 'left' | 'right';
  /** The label. */
  children?: ReactNode;
  /** Whether the field's error shows below the row. */
  handleError?: boolean;
  testID?: string;
  /** Actions for the links in the label, as phones' screen readers can't press those. */
} & Pick<PressableProps, 'accessibilityActions' | 'onAccessibilityAction'>;

/** A check box of a form; the whole row can be pressed. */
export function FormCheckBox({
  field,
  fieldState,
  checkPosition = 'right',
  children,
  handleError = true,
  testID = 'Pressable:FormFieldCheckBox',
  accessibilityActions,
  onAccessibilityAction,
}: Props) {
  const isChecked = field.value === true;
  const toggle = () => field.onChange(!isChecked);
  const icon = <Icon name={isChecked ? 'checkedRadioButton' : 'emptyRadioButton'} />;
  const checkBox = {
    accessibilityRole: 'checkbox',
    'aria-checked': isChecked,
    accessibilityHint: fieldState?.error?.message,
    ...spaceBarPresses,
  } as const;

  const labelId = useId();
  // In a browser, screen readers don't find links inside a check box.
  const isBesideLinks = Platform.OS === 'web' && accessibilityActions !== undefined;
  const row = isBesideLinks
    ? ({ accessible: false, tabIndex: -1 } as const)
    : { ...checkBox, accessibilityActions, onAccessibilityAction };

  return (
    <>
      <Pressable
        {...row}
        onPress={toggle}
        style={[styles.row, checkPosition === 'left' && styles.boxFirst]}
        testID={testID}
      >
        <View nativeID={labelId} style={styles.label}>
          {children}
        </View>
        {isBesideLinks ? (
          <Pressable {...checkBox} aria-labelledby={labelId} onPress={toggle}>
            {icon}
          </Pressable>
        ) : (
          icon
        )}
      </Pressable>
      {handleError ? (
        <View style={styles.error}>
          <FormFieldError errorText={fieldState?.error?.message} />
        </View>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.small, minHeight: 44 },
  boxFirst: { flexDirection: 'row-reverse' },
  label: { flex: 1 },
  error: { marginBottom: spacing.xSmall },
});
