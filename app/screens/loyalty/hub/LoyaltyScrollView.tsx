import type { PropsWithChildren, RefObject } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useRefreshLoyalty } from '#/screens/loyalty/hub/useRefreshLoyalty';
import { RefreshControl } from '#/ui-kit/components/RefreshControl';
import { colors } from '#/ui-kit/theme/theme';

type Props = PropsWithChildren<{
  scrollViewRef?: RefObject<ScrollView | null>;
  contentRef?: RefObject<View | null>;
  /** Something in the list has come, gone or grown. */
  onResize?: () => void;
}>;

export const testIds = { list: 'Loyalty:List' } as const;

/** The list of a tab, which reloads when it is pulled down. */
export function LoyaltyScrollView({ scrollViewRef, contentRef, onResize, children }: Props) {
  const { refresh } = useRefreshLoyalty();
  return (
    <ScrollView
      ref={scrollViewRef}
      refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
      onContentSizeChange={onResize}
      style={styles.list}
      contentContainerStyle={styles.content}
      testID={testIds.list}
    >
      <View ref={contentRef}>{children}</View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ivory },
  content: { paddingBottom: '10%' },
});
