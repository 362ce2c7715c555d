import { StyleSheet, View } from 'react-native';

import { localizeString } from '#/core/texts/localizeString';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = Pick<PromotionItem, 'isOffer' | 'isNew' | 'isShared'>;

/** What is special about a reward or offer; the row is there without anything, too. */
export function Badges({ isOffer, isNew, isShared }: Props) {
  return (
    <View style={styles.row}>
      {isOffer ? (
        <Icon
          name="limitedOffer"
          accessibilityLabel={localizeString('accessibility.limitedOffer')}
          width={79}
          height={20}
        />
      ) : null}
      {isNew && !isOffer ? (
        <Icon
          name="new"
          accessibilityLabel={localizeString('accessibility.new')}
          width={33}
          height={20}
        />
      ) : null}
      {isShared ? (
        <Icon
          name="sharedBadge"
          accessibilityLabel={localizeString('accessibility.shared')}
          width={33}
          height={20}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 4, height: 20 } });
