import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { FlatList, StyleSheet, type ViewToken } from 'react-native';

import { useLatest } from '#/core/hooks/useLatest';
import type { ContentCard } from '#/core/platform/sdks/marketingSdk';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useMessageCentre } from '#/providers/MessageCentreProvider';
import { EmptyInbox } from '#/screens/messageCentre/EmptyInbox';
import { MessageCentreRow } from '#/screens/messageCentre/MessageCentreRow';
import { MessagesLoading } from '#/screens/messageCentre/MessagesLoading';
import { SkeletonMessageRows } from '#/screens/messageCentre/SkeletonMessageRows';
import { RefreshControl } from '#/ui-kit/components/RefreshControl';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = { list: 'MessageCentre:flatList' } as const;

/** A message counts as seen once it has been there whole for a moment. */
const viewability = { viewAreaCoveragePercentThreshold: 95, minimumViewTime: 500 };

/** Reports each message once as seen, for as long as the screen is there. */
function useImpressions(report: (id: string) => void) {
  const latestReport = useLatest(report);
  // `FlatList` doesn't allow this function to change.
  const [onViewableItemsChanged] = useState(() => {
    const reported = new Set<string>();
    return ({ viewableItems }: { viewableItems: ViewToken<ContentCard>[] }) => {
      const seen = viewableItems.map(({ item }) => item.id).filter((id) => !reported.has(id));
      for (const id of seen) {
        reported.add(id);
        latestReport()(id);
      }
    };
  });
  return onViewableItemsChanged;
}

/** The member's inbox. */
export function MessageCentre() {
  const { navigate } = useNavigation();
  const { messages = [], isLoading, refreshMessages, ...inbox } = useMessageCentre();
  const [refreshing, setRefreshing] = useState(false);
  const onViewableItemsChanged = useImpressions(inbox.onImpressionMessage);

  async function refresh() {
    setRefreshing(true);
    await refreshMessages();
    setRefreshing(false);
  }

  function open(cardId: string, isNew: boolean) {
    if (!cardId) return;
    inbox.onPressMessage(cardId);
    navigate(ScreenNames.messageScreen, { cardId, isNew });
  }

  return (
    <FlatList
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <MessageCentreRow
          cardId={item.id}
          title={item.title}
          date={item.created}
          isNew={!item.clicked}
          onPress={open}
          onDelete={inbox.onDeleteMessage}
        />
      )}
      maxToRenderPerBatch={2}
      // Rows that can be swiped are costly: the usual ten screens of them hold up the scrolling.
      windowSize={3}
      onViewableItemsChanged={onViewableItemsChanged}
      viewabilityConfig={viewability}
      refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
      ListEmptyComponent={
        isLoading ? (
          <MessagesLoading>
            <SkeletonMessageRows numberOfRows={6} />
          </MessagesLoading>
        ) : (
          <EmptyInbox />
        )
      }
      ListFooterComponent={
        messages.length > 0 ? (
          <Text type="medium" textAlign="center" style={styles.end}>
            {localizeString('messageCentre.endOfMessages')}
          </Text>
        ) : null
      }
      contentContainerStyle={styles.content}
      testID={testIds.list}
    />
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  end: { padding: spacing.medium },
});
