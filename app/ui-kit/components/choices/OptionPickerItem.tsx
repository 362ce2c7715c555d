import { StyleSheet, View } from 'react-native';

import {
  indicatorIconColor,
  selectColorName,
  selectIcon,
} from '#/ui-kit/components/choices/optionStyles';
import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import {
  BorderedRowColumns,
  borderedRowStyle,
  type BorderedRowInputs,
} from '#/ui-kit/components/layout/BorderedRowColumns';
import { styleOf } from '#/ui-kit/theme/styleProps';
import { spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = BorderedRowInputs & {
  iconColor?: AnyColorName;
  backgroundColorName?: AnyColorName;
  selected?: boolean;
  /** Without a border the row is also lower. */
  bordered?: boolean;
};

/** A row to choose from several, with a radio mark, a bold text and an icon at the right. */
export function OptionPickerItem({
  backgroundColorName = 'white',
  disabled = false,
  selected = false,
  bordered = true,
  ml = 4,
  mr = 4,
  pt = 2,
  pb = 2,
  pr = 2,
  testID,
  onPress,
  ...content
}: Props) {
  return (
    <RadioPressable
      checked={selected}
      disabled={disabled}
      onPress={onPress}
      testID={testID}
      style={[
        borderedRowStyle,
        styleOf({
          ...{ mt: 2, mb: 2, ml, mr, pt, pb, pr },
          backgroundColor: backgroundColorName,
          borderWidth: bordered ? 1 : 0,
          borderColor: selectColorName('disabled', 'oxbowBlack', 'disabled', disabled, selected),
        }),
      ]}
    >
      <View style={styles.mark}>
        <Icon
          name={selectIcon(disabled, selected)}
          size={25}
          colorName={indicatorIconColor(disabled, selected)}
        />
      </View>
      <BorderedRowColumns
        {...content}
        disabled={disabled}
        textColumnStyle={[styles.texts, !bordered && styles.low]}
      />
    </RadioPressable>
  );
}

const styles = StyleSheet.create({
  mark: { paddingLeft: spacing.xSmall },
  texts: {
    paddingTop: spacing.medium,
    paddingRight: spacing.xSmall,
    paddingBottom: spacing.medium,
    paddingLeft: spacing.xSmall,
  },
  low: { paddingTop: 0, paddingBottom: 0 },
});
