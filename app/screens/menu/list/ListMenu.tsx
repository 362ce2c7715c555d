import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useConfig } from '#/core/config/ConfigProvider';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useItemValidator } from '#/ordering/itemValidator/useItemValidator';
import { useShownSections } from '#/ordering/useShownSections';
import { ItemPrompts } from '#/screens/menu/ItemPrompts';
import { MenuScroll } from '#/screens/menu/list/MenuScroll';

type Props = {
  /** Rows above the menu. */
  headerItems: ReactNode[];
  /** The basket holds something. */
  hasItems?: boolean;
};

export const MenuContainerTestId = 'MenuContainerTestId';

/** The room that keeps the last rows clear of what floats over the list. */
function getMarginBottom(hasItems: boolean, hasSearch: boolean) {
  if (hasItems) return hasSearch ? 125 : 75;
  return hasSearch ? 50 : 0;
}

/** The list of the menu, and what a press on one of its rows may ask first. */
export function ListMenu({ headerItems, hasItems = false }: Props) {
  const { isSearchV1Enabled } = useConfig();
  const { trackEvent } = useEventTracker();
  const { productPush } = useTabOrderNavigate();
  const { checkItemValidity, ...prompts } = useItemValidator(productPush);
  const sections = useShownSections();

  return (
    <View style={styles.menu} testID={MenuContainerTestId}>
      <MenuScroll
        sections={sections}
        headerItems={headerItems}
        onItemPress={(row) => checkItemValidity(row)}
        onMenuPillPress={(title, categoryId) =>
          trackEvent(events.menuClick, { category_id: categoryId, category_name: title })
        }
        marginBottom={getMarginBottom(hasItems, isSearchV1Enabled)}
      />
      <ItemPrompts {...prompts} />
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { flex: 1, width: '100%' },
});
