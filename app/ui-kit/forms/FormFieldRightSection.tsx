import { StyleSheet, View, type ViewProps } from 'react-native';

import { Icon } from '#/ui-kit/components/drawings/Icon';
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
  /** A colour value for the glyph. */
  color?: string;
  infoText?: string;
  /** Whether the field's text is masked now; without it the field holds no secret. */
  secureTextEntry?: boolean;
  onPasswordToggle?: () => void;
  /** Tells a text field how much room to leave. */
  onLayout?: ViewProps['onLayout'];
};

/** What stands at the right end of a form field. */
export function FormFieldRightSection({
  iconName,
  color,
  infoText,
  secureTextEntry,
  onPasswordToggle,
  onLayout,
}: Props) {
  return (
    <View onLayout={onLayout} style={styles.section} testID={testIds.section}>
      {secureTextEntry !== undefined && (
        <FormFieldShowHide secureTextEntry={secureTextEntry} onPasswordToggle={onPasswordToggle} />
      )}
      {/* A press on the glyph means the field below it. */}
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
