import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import type { ScreenProps } from '#/navigation/routeParams';
import { useMessageCentre } from '#/providers/MessageCentreProvider';
import { Message } from '#/screens/messageCentre/Message';
import { MessagesLoading } from '#/screens/messageCentre/MessagesLoading';
import { SkeletonMessageScreen } from '#/screens/messageCentre/SkeletonMessageScreen';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  headerRight: 'messageScreen:headerRight',
  delete: 'messageScreen:deleteButton',
} as const;

/** One message of the inbox, which counts as read once it is shown. */
export function MessageScreen({ route }: ScreenProps<typeof ScreenNames.messageScreen>) {
  const { cardId, isNew = false } = route.params;
  const navigation = useNavigation();
  const { messages, isLoading, onPressMessage, onDeleteMessage } = useMessageCentre();
  const isDeleted = useRef(false);
  const card = messages?.find(({ id }) => id === cardId);

  // Marked before the first paint, or the reader would see the mark of a new message vanish.
  const markRead = useEffectEvent(() => onPressMessage(cardId));
  const isThere = card !== undefined;
  useLayoutEffect(() => {
    if (isThere) markRead();
  }, [cardId, isThere]);

  const isGone = messages !== undefined && !isLoading && !isThere;
  const leave = useEffectEvent(() => {
    // Deleting the message here goes back by itself.
    if (!isDeleted.current) navigation.dispatch(StackActions.popTo(ScreenNames.messageCentre));
  });
  useEffect(() => {
    if (isGone) return navigateAfterMount(() => leave());
  }, [isGone, messages]);

  const deleteMessage = useEffectEvent(() => {
    if (isDeleted.current) return;
    isDeleted.current = true;
    onDeleteMessage(cardId);
    navigation.goBack();
  });
  const title = card?.title;
  useLayoutEffect(() => {
    if (title === undefined) return;
    navigation.setOptions({
      title,
      headerRight: () => <DeleteMessageButton onPress={() => deleteMessage()} />,
    });
  }, [navigation, title]);

  if (!card) {
    return (
      <MessagesLoading>
        <SkeletonMessageScreen />
      </MessagesLoading>
    );
  }
  return <Message key={card.image} card={card} isNew={isNew || !card.clicked} />;
}

function DeleteMessageButton({ onPress }: { onPress: () => void }) {
  return (
    <View style={styles.headerRight} testID={testIds.headerRight}>
      <Icon
        name="trashCanOutline"
        size={24}
        colorName="primary"
        accessibilityLabel={localizeString('messageCentre.delete')}
        onPress={onPress}
        testID={testIds.delete}
      />
    </View>
  );
}

const styles = StyleSheet.create({ headerRight: { paddingHorizontal: spacing.medium } });
