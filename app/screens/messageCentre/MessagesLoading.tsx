import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { useMessageCentre } from '#/providers/MessageCentreProvider';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { ToastMessage } from '#/ui-kit/components/modals/ToastMessage';
import { spacing } from '#/ui-kit/theme/theme';

/** Draws the placeholders of messages, or that these can't come without a connection. */
export function MessagesLoading({ children }: PropsWithChildren) {
  const { refreshMessages } = useMessageCentre();
  const { isConnected } = useNetworkConnectionContext();
  const whenOnline = useWhenOnline();

  if (isConnected) return children;
  return (
    <View style={styles.notice}>
      <ToastMessage
        type="warning"
        text={localizeString('messageCentre.loadFailed')}
        linkText={localizeString('global.tryAgain')}
        onLinkPress={() => whenOnline(() => void refreshMessages())}
      />
    </View>
  );
}

const styles = StyleSheet.create({ notice: { margin: spacing.medium } });
