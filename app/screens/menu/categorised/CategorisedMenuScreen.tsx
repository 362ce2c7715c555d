import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import type { ScreenProps } from '#/navigation/routeParams';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { DeliveryChangeModal } from '#/ordering/DeliveryChangeModal';
import { getSoldAs } from '#/ordering/itemValidator/getSoldAs';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useMenuDeepLink } from '#/ordering/links/useMenuDeepLink';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow, ShownSection } from '#/ordering/menuSections';
import { useShownSections } from '#/ordering/useShownSections';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { CalorieNote } from '#/screens/menu/categorised/CalorieNote';
import { LocationDetailsHeader } from '#/screens/menu/categorised/location/LocationDetailsHeader';
import { MenuOrderDetails } from '#/screens/menu/categorised/MenuOrderDetails';
import { CategorisedMenuList } from '#/screens/menu/categorised/rows/CategorisedMenuList';
import { MenuCategory } from '#/screens/menu/categorised/rows/MenuCategory';
import { ProductCard } from '#/screens/menu/categorised/rows/ProductCard';
import { NoItemsFound } from '#/screens/menu/categorised/search/NoItemsFound';
import { SearchBar } from '#/screens/menu/categorised/search/SearchBar';
import { useCategorisedMenuSearch } from '#/screens/menu/categorised/search/useCategorisedMenuSearch';
import { useSearchInHeader } from '#/screens/menu/categorised/search/useSearchInHeader';
import { MenuToastBanner } from '#/screens/menu/categorised/toasts/MenuToastBanner';
import { useMenuToast } from '#/screens/menu/categorised/toasts/useMenuToast';
import { useMarketSwitch } from '#/screens/menu/categorised/useMarketSwitch';
import { useMenuOrderModeToggle } from '#/screens/menu/categorised/useMenuOrderModeToggle';
import { ItemPrompts } from '#/screens/menu/ItemPrompts';
import { StartAnOrder } from '#/screens/menu/StartAnOrder';
import { ViewBasketButton } from '#/screens/menu/ViewBasketButton';
import { colors } from '#/ui-kit/theme/theme';

export const testIds = { screen: 'CategorisedMenuScreen' } as const;

/** The menu as a list of its categories, with a search through all of them. */
export function CategorisedMenuScreen({ route }: ScreenProps<ScreenNames.menu>) {
  const keepsBothMenus = useKeepsBothMenus();
  const { user } = useUser();
  const { basketHasItems } = useBasket();
  const activeRestaurant = useActiveRestaurantAdapter();
  const { navigate } = useNavigation();
  const { productPush } = useTabOrderNavigate();
  const { trackEvent } = useEventTracker();
  const { checkItemValidity, ...prompts } = useItemValidator(productPush);
  const sections = useShownSections();
  const search = useCategorisedMenuSearch(sections);
  useSearchInHeader(search.isSearchBarVisible, search.setIsSearchBarVisible);
  const { currentToast, cancelToast, updateLocation } = useMenuToast();
  const orderMode = useMenuOrderModeToggle();
  const { modeType, changeModeType } = orderMode;
  useMenuDeepLink(route);
  // Here rather than in the toggle, which is unmounted while search results show.
  useMarketSwitch(keepsBothMenus ? activeRestaurant : undefined, modeType);

  const trackLoad = useEffectEvent(() => trackEvent(events.categorisedMenuLoaded));
  useEffect(() => void trackLoad(), []);

  const trackToast = useEffectEvent(() => {
    if (!currentToast) return;
    trackEvent(events.categorisedMenuToastViewed, { toast_id: currentToast.id });
  });
  useEffect(() => trackToast(), [currentToast]);

  function openCategory({ title, categoryId }: ShownSection, index: number) {
    trackEvent(events.categorisedMenuCategorySelected, { name: title, index });
    navigate(ScreenNames.categorisedMenuProduct, { categoryId: String(categoryId) });
  }

  function openResult(row: MenuRow, index: number) {
    const { name, posItemId } = row;
    trackEvent(events.categorisedMenuSearchResultSelected, {
      term: search.searchedTerm,
      name,
      index,
    });
    if (!isPromotionRow(row)) {
      navigate(ScreenNames.product, { posItemId, isOffer: false, isReward: false });
      return;
    }
    // Guests have to sign up first for most offers.
    if (!user) {
      checkItemValidity(row);
      return;
    }
    const { isOffer, isReward, validations } = row;
    const soldAs = getSoldAs(row);
    navigate(ScreenNames.product, { posItemId, isOffer, isReward, soldAs, validations });
  }

  const notice = currentToast ? (
    <MenuToastBanner
      toast={currentToast}
      onCancel={cancelToast}
      onLocationSettled={updateLocation}
    />
  ) : null;
  const footer = keepsBothMenus ? <CalorieNote /> : undefined;

  return (
    <View style={styles.screen} testID={testIds.screen}>
      {search.isSearchBarVisible ? (
        <SearchBar
          searchText={search.menuSearchText}
          setSearchText={search.setMenuSearchText}
          closeSearch={search.closeSearchBar}
        />
      ) : null}
      {search.hasSearched ? (
        <CategorisedMenuList
          key="results"
          rows={search.menuSearchResults}
          keyOf={({ name }) => name}
          renderRow={(row, index) => (
            <ProductCard item={row} onPress={() => openResult(row, index)} />
          )}
          header={<>{notice}</>}
          footer={footer}
          whenEmpty={<NoItemsFound />}
          hasBasketButton={basketHasItems}
        />
      ) : (
        <CategorisedMenuList
          key="categories"
          rows={sections}
          keyOf={({ categoryId }) => String(categoryId)}
          renderRow={(section, index) => (
            <MenuCategory
              categoryName={section.title}
              categoryImage={section.imagePath}
              onPress={() => openCategory(section, index)}
            />
          )}
          header={
            <>
              {keepsBothMenus ? (
                <LocationDetailsHeader
                  activeRestaurant={activeRestaurant}
                  modeType={modeType}
                  changeModeType={changeModeType}
                />
              ) : (
                <MenuOrderDetails />
              )}
              {notice}
            </>
          }
          footer={footer}
          whenEmpty={activeRestaurant ? undefined : <StartAnOrder />}
          hasBasketButton={basketHasItems}
        />
      )}
      <ViewBasketButton />
      <ItemPrompts {...prompts} />
      <DeliveryChangeModal
        isVisible={orderMode.showBasketClearModal}
        errorType="clearBasket"
        onSubmit={orderMode.clearBasketAndApplyPendingMode}
        onCancel={orderMode.hideBasketClearModal}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.backgroundColor },
});
