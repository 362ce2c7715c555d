import { useScrollToTop } from '@react-navigation/native';
import { useState } from 'react';
import type { ReactNode } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import type { NativeScrollEvent } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import type { ShownSection } from '#/ordering/menuSections';
import { useIsDisruptive } from '#/ordering/useIsDisruptive';
import { MenuSection } from '#/screens/menu/list/MenuSection';
import { useCategoryIntent } from '#/screens/menu/list/useCategoryIntent';
import { useIncrementalSections } from '#/screens/menu/list/useIncrementalSections';
import { MenuScrollButtons } from '#/screens/menu/scrolling/MenuScrollButtons';
import { findFirstInView } from '#/screens/menu/scrolling/rowSizes';
import { useRows } from '#/screens/menu/scrolling/useRows';
import { MenuSearchBar, SEARCH_BAR_HEIGHT } from '#/screens/menu/search/MenuSearchBar';
import { MenuSearchResults } from '#/screens/menu/search/MenuSearchResults';
import { useMenuSearch } from '#/screens/menu/search/useMenuSearch';
import type { RowInCategory } from '#/screens/menu/search/useMenuSearch';
import { useIsLowWindow } from '#/ui-kit/theme/useIsLowWindow';

type Props = {
  sections: ShownSection[];
  /** Rows above the sections. */
  headerItems: ReactNode[];
  onItemPress: (row: RowInCategory) => void;
  onMenuPillPress: (title: string, categoryId?: number) => void;
  /** The space below the last section. */
  marginBottom?: number;
};

export const testIds = { verticalScroll: 'MenuScroll:VerticalScroll' } as const;

/** The menu in one list, with a search and a row of its categories above it. */
export function MenuScroll({
  sections,
  headerItems,
  onItemPress,
  onMenuPillPress,
  marginBottom = 0,
}: Props) {
  const { isSearchV1Enabled } = useConfig();
  const { trackEvent } = useEventTracker();
  const isDisruptive = useIsDisruptive();
  const { searchText, setSearchText, searchResults } = useMenuSearch(sections);
  const arrivedSections = useIncrementalSections(sections);
  const [firstRow, setFirstRow] = useState(0);

  const keys = [
    ...headerItems.map((_, index) => `header${index}`),
    ...sections.map(({ categoryId }) => categoryId),
  ];
  // In a low window, the search lies over the list, until the categories take its place.
  const isSearchOverList = useIsLowWindow() && isSearchV1Enabled;
  const paddingTop = isSearchOverList ? SEARCH_BAR_HEIGHT : 0;
  // The categories lie over the top of the list.
  const { view, sizes, onRowLayout, scrollToRow } = useRows(keys, { viewOffset: 60 - paddingTop });
  useScrollToTop(view);

  function onScroll({ nativeEvent }: { nativeEvent: NativeScrollEvent }) {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    const inView = { offset: contentOffset.y, size: layoutMeasurement.height };
    // The last event of a scroll can come when a product's page already covers the menu.
    if (inView.size > 0) setFirstRow(findFirstInView(keys, sizes, inView));
  }

  function scrollTo(index: number, title: string, categoryId?: number) {
    onMenuPillPress(title, categoryId);
    Keyboard.dismiss();
    scrollToRow(headerItems.length + index);
  }
  useCategoryIntent(sections, scrollTo);

  function search(text: string) {
    setSearchText(text);
    // The best matches are at the top.
    view.current?.scrollTo({ y: 0, animated: false });
    setFirstRow(0);
  }

  function pressResult(row: RowInCategory) {
    onItemPress(row);
    trackEvent(events.filteredMenuItemClick, { id: row.posItemId, name: row.name });
  }

  const areCategoriesShown = !searchResults && firstRow >= headerItems.length;
  return (
    <View style={styles.filling}>
      {isSearchV1Enabled ? (
        <View style={isSearchOverList && (areCategoriesShown ? styles.hidden : styles.overList)}>
          <MenuSearchBar searchText={searchText} onTextChanged={search} />
        </View>
      ) : null}
      <View style={styles.filling}>
        <ScrollView
          ref={view}
          keyboardShouldPersistTaps="handled"
          // In a browser, `keyboardDismissMode` would end the typing at any scrolling.
          onScrollBeginDrag={Keyboard.dismiss}
          onScroll={onScroll}
          scrollEventThrottle={100}
          contentContainerStyle={{ paddingTop }}
          testID={testIds.verticalScroll}
        >
          {headerItems.map((item, index) => (
            <View key={index} onLayout={(event) => onRowLayout(`header${index}`, event)}>
              {item}
            </View>
          ))}
          {/* Hidden rather than removed, since the menu takes long to draw. */}
          <View style={searchResults && styles.hidden}>
            {arrivedSections.map((section, index) => (
              <View
                key={section.categoryId}
                onLayout={(event) => {
                  const isWhole = section === sections[index];
                  if (isWhole) onRowLayout(section.categoryId, event);
                }}
              >
                <MenuSection
                  section={section}
                  isDisruptive={isDisruptive}
                  onItemPress={onItemPress}
                />
              </View>
            ))}
          </View>
          {searchResults ? (
            <MenuSearchResults
              results={searchResults}
              isDisruptive={isDisruptive}
              onItemPress={pressResult}
            />
          ) : null}
          <View style={{ height: marginBottom }} />
        </ScrollView>
        {searchResults ? null : (
          <MenuScrollButtons
            sections={sections}
            activeSection={Math.max(firstRow - headerItems.length, 0)}
            buttonsShowing={areCategoriesShown}
            onButtonPress={(index) => {
              const { title, categoryId } = sections[index];
              scrollTo(index, title, categoryId);
            }}
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  hidden: { display: 'none' },
  overList: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0 },
});
