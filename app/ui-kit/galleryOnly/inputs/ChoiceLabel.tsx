import { InputLabel } from '#/ui-kit/components/inputs/InputLabel';
import { View } from '#/ui-kit/components/layout/View';

/** The text beside a radio button or check box. */
export function ChoiceLabel({ label }: { label?: string }) {
  if (!label) return null;
  return (
    <View ml={2} justifyContent="center" flexShrink={1}>
      <InputLabel>{label}</InputLabel>
    </View>
  );
}
