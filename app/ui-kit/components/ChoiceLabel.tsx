import { View } from './layout/View';
import { InputLabel } from './InputLabel';

/** The text beside a radio button or check box. */
export function ChoiceLabel({ label }: { label?: string }) {
  if (!label) return null;
  return (
    <View ml={2} justifyContent="center" flexShrink={1}>
      <InputLabel>{label}</InputLabel>
    </View>
  );
}
