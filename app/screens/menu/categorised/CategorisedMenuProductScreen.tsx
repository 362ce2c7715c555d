import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { navigateAfterMount } from '#/navigation/actions/navigateAfterMount';
import type { ScreenProps } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useMenuDeepLink } from '#/ordering/links/useMenuDeepLink';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow } from '#/ordering/menuSections';
import { useShownSections } from '#/ordering/useShownSections';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { CategorisedMenuList } from '#/screens/menu/categorised/rows/CategorisedMenuList';
import { ProductCard } from '#/screens/menu/categorised/rows/ProductCard';
import { ItemPrompts } from '#/screens/menu/ItemPrompts';
import { ViewBasketButton } from '#/screens/menu/ViewBasketButton';
import { Text } from '#/ui-kit/components/texts/Text';
import { colors, spacing } from '#/ui-kit/theme/theme';

export const testIds = { screen: 'CategorisedMenuProductScreen:SafeAreaView' } as const;

/** The products of one category. */
export function CategorisedMenuProductScreen({
  route,
}: ScreenProps<ScreenNames.categorisedMenuProduct>) {
  const { basketHasItems } = useBasket();
  const { dispatch } = useNavigation();
  const restaurant = useActiveRestaurantAdapter();
  const { productPush } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  const { checkItemValidity, ...prompts } = useItemValidator(productPush);
  const isFollowing = useMenuDeepLink(route);

  // A link brings the id as a text.
  const wanted = Number(route.params.categoryId);
  const sections = useShownSections();
  const section = sections.find(({ categoryId }) => categoryId === wanted);
  const { title, description, data = [] } = section ?? {};

  // The menu of a chosen restaurant may still be on its way.
  const isKnown = !isFollowing && (sections.length > 0 || !isChosen(restaurant));
  const isMissing = isKnown && !section;
  const showMenu = useEffectEvent(() => dispatch(StackActions.popTo(ScreenNames.menu)));
  useEffect(() => (isMissing ? navigateAfterMount(() => showMenu()) : undefined), [isMissing]);

  function openProduct(row: MenuRow, index: number) {
    trackEvent(events.categorisedMenuProductSelected, { name: row.name, index });
    checkItemValidity({ ...row, categoryId: wanted });
  }

  return (
    <View style={styles.screen} testID={testIds.screen}>
      <CategorisedMenuList
        rows={data}
        keyOf={(row) => (isPromotionRow(row) ? (row.id ?? row.posItemId) : row.key)}
        renderRow={(row, index) => (
          <ProductCard item={row} onPress={() => openProduct(row, index)} />
        )}
        header={
          <View style={styles.heading}>
            <Text type="subtitle" accessibilityRole="header">
              {title}
            </Text>
            {description ? <Text type="small">{description}</Text> : null}
          </View>
        }
        hasBasketButton={basketHasItems}
      />
      <ViewBasketButton />
      <ItemPrompts {...prompts} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
  heading: { padding: spacing.medium },
});
