import { StyleSheet } from 'react-native';

import { useGoBack } from '#/navigation/actions/useGoBack';
import { ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';

export const testIds = { closeButtonPressable: 'Pressable:CloseButton' } as const;

/** The cross in the header of a screen that can be left without a choice. */
export function CloseButton() {
  const goBack = useGoBack();
  return (
    <ClosePressable onPress={goBack} style={styles.touchArea} testID={testIds.closeButtonPressable}>
      <Icon name="modalSmallClose" size={15} />
    </ClosePressable>
  );
}

const styles = StyleSheet.create({ touchArea: { padding: 15 } });
