import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spaceBarPresses } from '#/ui-kit/components/layout/browserKeys';
import { Pressable, type PressableProps } from '#/ui-kit/components/layout/Pressable';
import { FormFieldError } from '#/ui-kit/forms/FormFieldError';
import type { FormFieldState } from '#/ui-kit/forms/FormHelpers';

type Props = {
  /** The form state's grip on the field, with `fieldState`. */
  field: { value?: boolean; onChange: (isChecked: boolean) => void };
  fieldState?: FormFieldState;
  checkPosition?: 'left' | 'right';
  /** The label. */
  children?: ReactNode;
  /** Whether the field's error stands below the row. */
  handleError?: boolean;
  testID?: string;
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
  return (
    <>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isChecked}
        accessibilityHint={fieldState?.error?.message}
        onPress={() => field.onChange(!isChecked)}
        {...spaceBarPresses}
        accessibilityActions={accessibilityActions}
        onAccessibilityAction={onAccessibilityAction}
        style={[styles.row, checkPosition === 'left' && styles.boxFirst]}
        testID={testID}
      >
        <View style={styles.label}>{children}</View>
        <Icon name={isChecked ? 'checkedRadioButton' : 'emptyRadioButton'} />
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
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  boxFirst: { flexDirection: 'row-reverse' },
  label: { flex: 1 },
  error: { marginBottom: 8 },
});
