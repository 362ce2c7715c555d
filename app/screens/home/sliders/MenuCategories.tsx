import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { images } from '#/core/assets/images';
import { useConfig } from '#/core/config/ConfigProvider';
import { useExperiment } from '#/core/config/features/useExperiment';
import { useBuildNumber } from '#/core/device/useBuildNumber';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import type { MenuFileCategory } from '#/menu/menuTypes';
import { useActiveMenuCategories } from '#/orderState/activeMenuHooks';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { Slider } from '#/screens/home/sliders/Slider';
import { readSliderItems } from '#/screens/home/sliders/sliderItem';
import type { SliderItem } from '#/screens/home/sliders/sliderItem';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors } from '#/ui-kit/theme/theme';

type Props = {
  /** Called with the category that the card names, or without any if the menu lacks it. */
  onItemPressed: (
    categoryId?: MenuFileCategory['categoryId'],
    order?: MenuFileCategory['order'],
    name?: MenuFileCategory['name'],
  ) => void;
};

export const MenuCategoriesCardsTestId = 'MenuCategories:Cards';

const fullMenuCard = (): SliderItem => ({
  title: localizeString('newHomeScreen.viewFullMenuTitle'),
  image: images.viewmoreMenu,
  extras: { id: 'View Full Menu' },
});

/** The ways into the menu that marketing chose, and one to all of it. */
export function MenuCategories({ onItemPressed }: Props) {
  const { enableHomeScreenMenuCategories } = useConfig();
  const { data } = useExperiment('home_screen_menu_categories');
  const categories = useActiveMenuCategories() ?? [];
  const restaurant = useActiveRestaurantAdapter();
  const { buildNumber } = useBuildNumber();

  const reportMissing = useEffectEvent(() => {
    if (categories.length > 0) return;
    logError(
      new Error('Missing menu categories for navigation'),
      MenuError.MissingCategoryForNavigation,
      { refId: restaurant?.refid, buildNumber },
    );
  });
  useEffect(() => reportMissing(), []);

  if (categories.length === 0) return null;

  function onItemPress({ extras }: SliderItem) {
    const wanted = extras?.id;
    if (wanted) useFindRestaurantStore.getState().setGoToMenuCategory(wanted);
    const category = categories.find(({ name }) => name.toLowerCase() === wanted?.toLowerCase());
    onItemPressed(category?.categoryId, category?.order, category?.name);
  }

  const cards = enableHomeScreenMenuCategories ? readSliderItems(data) : [];
  return (
    <View style={styles.section} testID={MenuCategoriesCardsTestId}>
      <Slider
        sliderItems={[...cards, fullMenuCard()]}
        onItemPress={onItemPress}
        textPosition="top"
        screenRatio={2.4}
      >
        <View style={styles.header}>
          <Text type="title" accessibilityRole="header">
            {localizeString('newHomeScreen.menuDiscover')}
          </Text>
          <Text type="medium">{localizeString('newHomeScreen.menuDiscoverSubtitle')}</Text>
        </View>
      </Slider>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 25, backgroundColor: colors.white },
  header: { marginHorizontal: 10, marginBottom: 15 },
});
