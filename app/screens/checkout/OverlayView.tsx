import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { ModalLayer } from '#/ui-kit/components/modals/ModalLayer';

/** Dims the app and takes all touches while an order is being made. */
export function OverlayView() {
  return (
    <ModalLayer isOpen accessibilityLabel={localizeString('global.loading')}>
      <View style={styles.shade} />
    </ModalLayer>
  );
}

const styles = StyleSheet.create({ shade: { flex: 1, backgroundColor: 'rgba(0, 0, 0, 0.2)' } });
