import { StyleSheet } from 'react-native';

import { Pressable } from '#/ui-kit/components/layout/Pressable';
import {
  BorderedRowColumns,
  borderedRowStyle,
  type BorderedRowInputs,
} from '#/ui-kit/components/layout/BorderedRowColumns';
import { styleOf } from '#/ui-kit/theme/styleProps';
import { colors, spacing, type AnyColorName } from '#/ui-kit/theme/theme';

type Props = BorderedRowInputs & { backgroundColor?: AnyColorName };

/** A bordered row that leads somewhere, with a bold text and an icon at the right. */
export function CtaCard({
  backgroundColor = 'white',
  ml = 0,
  mr = 0,
  pt = 2,
  pb = 2,
  pr = 2,
  testID,
  onPress,
  ...content
}: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      disabled={content.disabled}
      onPress={onPress}
      testID={testID}
      style={[
        borderedRowStyle,
        styles.border,
        styleOf({ mt: 2, mb: 2, ml, mr, pt, pb, pr, backgroundColor }),
      ]}
    >
      <BorderedRowColumns {...content} textColumnStyle={styles.texts} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  border: { borderWidth: 1, borderColor: colors.disabled },
  texts: {
    paddingTop: spacing.medium,
    paddingRight: spacing.xSmall,
    paddingBottom: spacing.medium,
    paddingLeft: spacing.medium,
  },
});
