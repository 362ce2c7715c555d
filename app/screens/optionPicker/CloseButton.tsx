import { StyleSheet } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Icon } from '#/ui-kit/components/Icon';
import { Pressable } from '#/ui-kit/components/layout/Pressable';

type Props = { onClose: () => void };

export const testIds = { closeButtonPressable: 'Pressable:CloseButton' } as const;

/** The cross in the header of a screen that can be left without a choice. */
export function CloseButton({ onClose }: Props) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={localizeString('basket.close')}
      onPress={onClose}
      style={styles.touchArea}
      testID={testIds.closeButtonPressable}
    >
      <Icon name="modalSmallClose" size={15} />
    </Pressable>
  );
}

const styles = StyleSheet.create({ touchArea: { padding: 15 } });
