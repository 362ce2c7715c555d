import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { useExperiment } from '#/core/config/features/useExperiment';
import { useUser } from '#/core/member/UserProvider';
import { localizeString } from '#/core/texts/localizeString';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { openOffers } from '#/screens/home/openOffers';
import { moreOffersCard, toOfferCard } from '#/screens/home/sliders/promotionCards';
import { Slider } from '#/screens/home/sliders/Slider';
import { readSliderItems } from '#/screens/home/sliders/sliderItem';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  onLoggedOutOfferPressed: () => void;
  onResetItemPressed: () => void;
};

export const OffersSectionTestID = 'OffersSection:View';

const SHOWN_OFFERS = 3;

/** The first of a member's offers; a guest sees what there would be after signing in. */
export function HomeScreenOffers({ onLoggedOutOfferPressed, onResetItemPressed }: Props) {
  const { enableLoggedOutOffersHomeScreen } = useConfig();
  const { user } = useUser();
  const { offers } = usePromotions();
  const { data } = useExperiment('logged_out_offers_home_screen');
  const { trackEvent } = useEventTracker();
  if (!user && !enableLoggedOutOffersHomeScreen) return null;

  const cards = user ? offers.slice(0, SHOWN_OFFERS).map(toOfferCard) : readSliderItems(data);

  function onItemPress({ productId, offerName, offerId }: SliderItem) {
    const params = {
      actionName: actions.newHomeScreenActions.homeOfferClick,
      productId,
      offerName,
      offerId,
    };
    if (!user) {
      trackEvent(events.homeLoggedOutOfferClick, params);
      return onLoggedOutOfferPressed();
    }
    onResetItemPressed();
    openOffers('offers');
    trackEvent(events.value_offer_click, { product_id: productId, offer_name: offerName });
    trackEvent(events.buttonClick, params);
  }

  return (
    <View style={styles.section} testID={OffersSectionTestID}>
      <Slider sliderItems={[...cards, moreOffersCard()]} onItemPress={onItemPress}>
        <Text type="title" accessibilityRole="header" style={styles.header}>
          {localizeString('newHomeScreen.offersHeader')}
          <Text type="medium">{localizeString('newHomeScreen.offersMessage')}</Text>
        </Text>
      </Slider>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 25, backgroundColor: colors.white },
  header: { marginHorizontal: 10, marginBottom: 25 },
});
