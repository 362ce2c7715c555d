import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { CenterContainer } from '#/ui-kit/components/layout/CenterContainer';
import { ModalInner } from '#/ui-kit/components/modals/ModalInners';
import { ModalLayer } from '#/ui-kit/components/modals/ModalLayer';
import { Text } from '#/ui-kit/components/texts/Text';
import { hexToRgba } from '#/ui-kit/theme/hexToRgba';
import { colors, spacing } from '#/ui-kit/theme/theme';

type Props = { message: string };

/**
 * Tells why the app doesn't start. Unlike other modals it isn't animated: without a network, the
 * code for that may be missing.
 */
export function StartUpModal({ message }: Props) {
  return (
    <ModalLayer isOpen accessibilityLabel={localizeString('global.noNetworkTitle')}>
      <View style={styles.backdrop}>
        <ModalInner>
          <CenterContainer style={styles.texts}>
            <Text type="title" textAlign="center">
              {localizeString('global.noNetworkTitle')}
            </Text>
            <Text type="medium" textAlign="center">
              {message}
            </Text>
          </CenterContainer>
        </ModalInner>
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    justifyContent: 'center',
    padding: '5%',
    backgroundColor: hexToRgba(colors.primary, 0.8),
  },
  texts: { gap: spacing.small, paddingBottom: spacing.medium },
});
