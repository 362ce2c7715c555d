import { StyleSheet, View } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Modal } from '#/ui-kit/components/modals/Modal';

export const testIds = { overlay: 'Overlay:LoadingOverlay' } as const;

type Props = { testID?: string };

/** A spinner that covers the whole screen while it is mounted. */
export function LoadingOverlay({ testID = testIds.overlay }: Props) {
  const waiting = localizeString('global.loading');
  useAnnouncement(waiting);
  return (
    <Modal
      isVisible
      type="onlyContent"
      animationIn="fadeIn"
      animationOut="fadeOutDown"
      backdropOpacity={0.4}
      accessibilityLabel={waiting}
      testID={testID}
    >
      <View accessible accessibilityLabel={waiting} style={styles.content}>
        <Spinner colorName="success" size={70} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { minWidth: '100%', alignItems: 'center' } });
