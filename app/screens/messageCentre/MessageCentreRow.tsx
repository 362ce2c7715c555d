import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { MessageDate } from '#/screens/messageCentre/MessageDate';
import { SwipeableListItem } from '#/ui-kit/components/cards/SwipeableListItem';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  cardId: string;
  title: string;
  /** In seconds. */
  date: number;
  isNew: boolean;
  onPress: (cardId: string, isNew: boolean) => void;
  onDelete: (cardId: string) => void;
};

/** One message of the inbox: a press opens it, a swipe uncovers what deletes it. */
export const MessageCentreRow = memo(function MessageCentreRow({
  cardId,
  title,
  date,
  isNew,
  onPress,
  onDelete,
}: Props) {
  // `memo`, as the list draws all its rows again whenever it adds some.
  return (
    <SwipeableListItem
      onPress={() => onPress(cardId, isNew)}
      onDelete={() => onDelete(cardId)}
      deleteText={localizeString('messageCentre.delete')}
      name={title}
      backgroundColor={isNew ? 'white' : 'ivory'}
      isMuted={!isNew}
    >
      <View style={styles.row}>
        <View style={styles.texts}>
          <MessageDate date={date} isNew={isNew} />
          <Text type="largeBold" numberOfLines={3}>
            {title}
          </Text>
        </View>
        <Icon name="arrowRight" size={20} colorName="primary" />
      </View>
    </SwipeableListItem>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.xSmall,
    minHeight: 90,
    padding: spacing.medium,
  },
  texts: { flex: 1, gap: spacing.xSmall },
});
