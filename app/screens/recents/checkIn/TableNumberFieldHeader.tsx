import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';
import { FormFieldHeader, type FormFieldHeaderProps } from '#/ui-kit/forms/FormFieldHeader';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { informationIcon: 'TableNumberFieldHeader:InformationIcon' } as const;

/** The label of the table's number, which explains where to find it. */
export function TableNumberFieldHeader({ label }: FormFieldHeaderProps) {
  const { navigate } = useNavigation();
  return (
    <View style={styles.row}>
      <FormFieldHeader label={label} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={localizeString('liveOrder.tableNumberInputHelpText')}
        hitSlop={12}
        onPress={() => navigate(ScreenNames.toolTipModal, { tooltipType: 'TABLE_NUMBER' })}
        testID={testIds.informationIcon}
      >
        <Icon name="information" size={18} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.xSmall },
});
