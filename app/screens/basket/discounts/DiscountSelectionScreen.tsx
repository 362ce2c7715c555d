import { useNavigation } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { PlatformImage } from '#/core/platform/views/PlatformImage';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import {
  DiscountAvailableInApp,
  getDiscountLinkName,
  getDiscountTranslationName,
  isDiscountEnabled,
} from '#/discounts/discountNames';
import type { DiscountType } from '#/discounts/discountTypes';
import { ListItem } from '#/ui-kit/components/cards/ListItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { availableListItem: 'DiscountSelection:AvailableListItem' } as const;

const allTypes = Object.keys(DiscountAvailableInApp) as DiscountType[];

/** The discounts that a member can apply to an order in the app. */
export function DiscountSelectionScreen() {
  const { navigate } = useNavigation();
  const config = useConfig();
  const { trackEvent } = useEventTracker();
  const types = allTypes.filter(
    (type) => DiscountAvailableInApp[type] && isDiscountEnabled(type, config),
  );

  function select(discountType: DiscountType) {
    trackEvent(events.linkClicked, { link_name: getDiscountLinkName(discountType) });
    navigate(ScreenNames.discountApply, { discountType, returnToBasket: true });
  }

  return (
    <ScrollView style={styles.screen}>
      <View style={styles.header}>
        <PlatformImage
          alt=""
          source={images.appCheck}
          contentFit="contain"
          style={styles.picture}
        />
        <Text style={styles.title}>{localizeString('discountsSelection.title')}</Text>
      </View>
      {types.map((type, index) => (
        <ListItem
          key={type}
          text={getDiscountTranslationName(type)}
          topDivider={index === 0}
          onPress={() => select(type)}
          pressableTestID={`${testIds.availableListItem}_${type}`}
        />
      ))}
      <View style={styles.notes}>
        <Text type="medium">{localizeString('discountsSelection.footer')}</Text>
        <Text type="medium">{localizeString('discountsSelection.footer2')}</Text>
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.medium,
    padding: spacing.medium,
  },
  picture: { width: 43, height: 43 },
  title: { flex: 1 },
  notes: { gap: spacing.medium, padding: spacing.medium },
});
