import { StyleSheet, View } from 'react-native';

import { InputLabel } from '#/ui-kit/components/inputs/InputLabel';
import { spacing } from '#/ui-kit/theme/theme';

/** The text beside a radio button or check box. */
export function ChoiceLabel({ label }: { label?: string }) {
  if (!label) return null;
  return (
    <View style={styles.label}>
      <InputLabel>{label}</InputLabel>
    </View>
  );
}

const styles = StyleSheet.create({
  label: { flexShrink: 1, justifyContent: 'center', marginLeft: spacing.xSmall },
});
