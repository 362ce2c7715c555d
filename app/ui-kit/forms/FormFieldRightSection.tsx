import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
import { keepsFieldFocused } from '#/ui-kit/components/layout/browserKeys';
import { Text } from '#/ui-kit/components/texts/Text';
import { FormFieldShowHide } from '#/ui-kit/forms/FormFieldShowHide';
import type { IconName } from '#/ui-kit/icons/iconNames';

export const testIds = {
  section: 'View:FormFieldRightSection',
  icon: 'Icon:FormFieldRightSection',
  information: 'View:FormFieldRightSectionInformationContainer',
} as const;

type Props = {
  iconName?: IconName;
  /** The icon's colour, as a value. */
  color?: string;
  infoText?: string;
  /** Whether the text is masked now; undefined for a field that is never masked. */
  secureTextEntry?: boolean;
  onPasswordToggle?: () => void;
  /** Reports the section's size, so that the text field can leave room for it. */
  onLayout?: ViewProps['onLayout'];
};

/** The icon, info and password button at the right end of a form field. */
export function FormFieldRightSection({
  iconName,
  color,
  infoText,
  secureTextEntry,
  onPasswordToggle,
  onLayout,
}: Props) {
  return (
    <View
      onLayout={onLayout}
      // The password button shows its focus itself.
      onFocus={(event) => event.stopPropagation()}
      style={styles.section}
      testID={testIds.section}
      {...keepsFieldFocused}
    >
      {secureTextEntry !== undefined && (
        <FormFieldShowHide secureTextEntry={secureTextEntry} onPasswordToggle={onPasswordToggle} />
      )}
      {/* A press on the icon goes through to the field below it. */}
      {iconName && (
        <View style={styles.icon}>
          <Icon name={iconName} color={color} size={19} testID={testIds.icon} />
        </View>
      )}
      {infoText ? (
        <View style={styles.information} testID={testIds.information}>
          <Text type="smallSemi" color="inactiveGray" allowFontScaling={false}>
            {infoText}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  section: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    marginRight: 10,
    zIndex: 2,
    pointerEvents: 'box-none',
  },
  icon: { pointerEvents: 'none' },
  information: { marginLeft: 5, pointerEvents: 'none' },
});
