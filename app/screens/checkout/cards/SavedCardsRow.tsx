import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import { SwipeableListItem } from '#/ui-kit/components/cards/SwipeableListItem';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { Text } from '#/ui-kit/components/texts/Text';
import type { IconName } from '#/ui-kit/icons/iconNames';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  title: string;
  /** "MM/YY" */
  expiryDate: string;
  isExpired: boolean;
  savedCardIcon?: IconName;
  /** One line of text. */
  address: string;
  onPress?: () => void;
  onDelete: () => void;
  testID?: string;
};

/** One saved card: a press chooses it, a swipe uncovers what deletes it. */
export function SavedCardsRow({
  title,
  expiryDate,
  isExpired,
  savedCardIcon,
  address,
  onPress,
  onDelete,
  testID,
}: Props) {
  return (
    <SwipeableListItem
      onPress={onPress}
      onDelete={onDelete}
      deleteText={localizeString('paymentCards.deleteSavedCard')}
      name={title}
      isMuted={isExpired}
      testID={testID}
    >
      <View style={styles.card}>
        <View style={styles.line}>
          <Text type="largeBold">{title}</Text>
          {savedCardIcon ? <Icon name={savedCardIcon} size={35} /> : null}
        </View>
        <View style={styles.line}>
          {isExpired ? (
            <Text type="medium" color="error" style={styles.expiry}>
              {localizeString('paymentCards.cardExpiredLabel')}
            </Text>
          ) : (
            <Text type="medium" style={styles.expiry}>
              {`${localizeString('paymentCards.cardExpiryDateLabel')}: ${expiryDate}`}
            </Text>
          )}
          <Text type="medium" numberOfLines={1} ellipsizeMode="middle" style={styles.address}>
            {address}
          </Text>
        </View>
      </View>
    </SwipeableListItem>
  );
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: spacing.medium, paddingVertical: spacing.xSmall },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.medium,
  },
  expiry: { flexShrink: 0, maxWidth: '100%' },
  address: { flexShrink: 1, textAlign: 'right' },
});
