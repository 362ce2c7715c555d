import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { Spinner } from '#/ui-kit/components/drawings/Spinner';
import { Modal } from '#/ui-kit/components/modals/Modal';

export const testIds = { overlay: 'Overlay:LoadingOverlay' } as const;

type Props = { testID?: string };

/** A spinner over the whole screen for as long as it is drawn. */
export function LoadingOverlay({ testID = testIds.overlay }: Props) {
  return (
    <Modal
      isVisible
      type="onlyContent"
      animationIn="fadeIn"
      animationOut="fadeOutDown"
      backdropOpacity={0.4}
      accessibilityLabel={localizeString('global.loading')}
      testID={testID}
    >
      <View style={styles.content}>
        <Spinner colorName="success" size={70} />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({ content: { minWidth: '100%', alignItems: 'center' } });
