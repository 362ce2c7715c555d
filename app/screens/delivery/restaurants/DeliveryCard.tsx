import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { CardElement } from '#/ui-kit/components/cards/CardElement';
import { spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{ testID?: string }>;

/** The card of all that a search for delivering restaurants finds. */
export function DeliveryCard({ testID, children }: Props) {
  return (
    <CardElement
      width="auto"
      height="auto"
      borderWidth={3}
      isSelectable={false}
      showBoxShadow
      showCheckBorder={false}
      showCheckIcons={false}
      accessible={false}
      testID={testID}
    >
      <View style={styles.content}>{children}</View>
    </CardElement>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing.small } });
