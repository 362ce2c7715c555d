import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { ModalLayer } from '#/ui-kit/components/modals/ModalLayer';
import { InformationBox } from '#/ui-kit/components/cards/InformationBox';
import { colors, spacing } from '#/ui-kit/theme/theme';

/** Milliseconds after which a text explains the wait. */
const TIMEOUT = 3000;

/** Dims the app and blocks touches while an order is created, or the last one is checked. */
export function OverlayView() {
  const [isLong, setIsLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLong(true), TIMEOUT);
    return () => clearTimeout(timer);
  }, []);

  return (
    <ModalLayer isOpen accessibilityLabel={localizeString('global.loading')}>
      <View style={styles.shade}>
        {isLong ? (
          <View style={styles.box}>
            <InformationBox titleText={localizeString('checkout.pollingMessage')} />
          </View>
        ) : null}
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  shade: { flex: 1, justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  box: {
    margin: spacing.large,
    padding: spacing.large,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
});
