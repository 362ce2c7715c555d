import { StyleSheet } from 'react-native';

import { ClosePressable } from '#/ui-kit/components/buttons/ClosePressable';
import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = { onClose: () => void };

export const testIds = { closeButtonPressable: 'Pressable:CloseButton' } as const;

/** The cross in the header of a screen that can be left without a choice. */
export function CloseButton({ onClose }: Props) {
  return (
    <ClosePressable
      onPress={onClose}
      style={styles.touchArea}
      testID={testIds.closeButtonPressable}
    >
      <Icon name="modalSmallClose" size={15} />
    </ClosePressable>
  );
}

const styles = StyleSheet.create({ touchArea: { padding: 15 } });
