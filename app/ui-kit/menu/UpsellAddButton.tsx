import { StyleSheet } from 'react-native';

import { Button } from '#/ui-kit/components/buttons/Button';

type Props = { name: string; addLabel: string; onAddPressed: () => void };

export const testIds = { addButton: 'UpsellAddButton:AddUpsellItemButton' } as const;

/** The large button that adds an upsell for the first time. */
export function UpsellAddButton({ name, addLabel, onAddPressed }: Props) {
  return (
    <Button
      type="primary"
      size="small"
      text={addLabel}
      accessibilityLabel={`${addLabel} ${name}`}
      onPress={onAddPressed}
      containerStyle={styles.button}
      textStyle={styles.label}
      testID={testIds.addButton}
    />
  );
}

const styles = StyleSheet.create({
  button: { height: '100%' },
  label: { fontSize: 16 },
});
