import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { useConfig } from '#/core/config/ConfigProvider';
import { useExperiment } from '#/core/config/features/useExperiment';
import { UIError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { useHasOffersTab } from '#/navigation/tabs/useHasOffersTab';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { readHeroCards } from '#/screens/home/hero/heroCards';
import { HeroCarousel } from '#/screens/home/hero/HeroCarousel';
import { useHeroPress } from '#/screens/home/hero/useHeroPress';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  onResetItemPressed: () => void;
  setIsOrderModalVisible: (isVisible: boolean) => void;
};

export const CarouselComponentTestId = 'carousel:component';

/** What marketing shows first: products, categories and offers, each with its way there. */
export function HeroPromotions(props: Props) {
  const { enableHeroCarouselOffers } = useConfig();
  const { data } = useExperiment('hero_carousel_offers');
  const { products } = useV10MenuAdapter();
  const onItemPressed = useHeroPress(props);
  const hasOffersTab = useHasOffersTab();
  const cards = enableHeroCarouselOffers ? readHeroCards(data, products) : [];
  const items = cards.filter(({ isOffer }) => !isOffer || hasOffersTab);

  const isEmpty = items.length === 0;
  useEffect(() => {
    if (isEmpty) logError(new Error('empty hero carousel'), UIError.EmptyHeroCarousel);
  }, [isEmpty]);

  if (isEmpty) return null;
  return (
    <View style={styles.section}>
      <View style={styles.ground} />
      <HeroCarousel items={items} testId={CarouselComponentTestId} onItemPressed={onItemPressed} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingTop: 15 },
  // The pictures stand half on the greeting's colour and half on that of the sections.
  ground: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: '55%',
    backgroundColor: colors.ivory,
  },
});
