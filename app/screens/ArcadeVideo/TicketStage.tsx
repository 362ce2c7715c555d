import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { spacing } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{
  /** Pictures, one over the other. */
  ticket: ReactNode;
  /** How far down the screen the rest begins, from 0 to 1. */
  contentTop: number;
  testID?: string;
}>;

/** A ticket in the upper part of the screen, with texts and buttons below. */
export function TicketStage({ ticket, contentTop, testID, children }: Props) {
  const { width, height } = useWindowDimensions();
  const side = Math.min(width, height * 0.6);
  return (
    <View style={styles.stage}>
      <View style={{ width: side, height: side, top: height * 0.63 - side }}>{ticket}</View>
      <View style={[styles.content, { top: height * contentTop }]} testID={testID}>
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center' },
  content: {
    position: 'absolute',
    left: 0,
    right: 0,
    alignItems: 'center',
    paddingLeft: spacing.medium,
    paddingRight: spacing.medium,
  },
});
