import { StyleSheet, View } from 'react-native';

import { ChoiceMark } from '#/ui-kit/components/choices/ChoiceMark';
import { RadioPressable } from '#/ui-kit/components/choices/RadioPressable';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = {
  title: string;
  nutritionText?: string;
  isChecked: boolean;
  /** "radio" for one choice among several, "checkbox" for one by itself. */
  role: 'radio' | 'checkbox';
  isLastChild: boolean;
  onPress: () => void;
  testID?: string;
};

/** Something that a product can have, with its tick. */
export function ChoiceRow({
  title,
  nutritionText,
  isChecked,
  role,
  isLastChild,
  onPress,
  testID,
}: Props) {
  return (
    <RadioPressable
      accessibilityRole={role}
      checked={isChecked}
      onPress={onPress}
      style={[styles.row, !isLastChild && styles.divided]}
      testID={testID}
    >
      <ChoiceMark checked={isChecked} />
      <View style={styles.texts}>
        <Text type="medium" fontWeight="bold">
          {title}
        </Text>
        {nutritionText ? (
          <Text type="small" color="darkestGray">
            {nutritionText}
          </Text>
        ) : null}
      </View>
    </RadioPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    minHeight: 64,
    paddingVertical: spacing.small,
  },
  divided: { borderBottomWidth: 1, borderBottomColor: colors.gray },
  texts: { flex: 1 },
});
