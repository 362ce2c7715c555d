import { StyleSheet } from 'react-native';

import { useAnnouncement } from '#/core/device/useAnnouncement';
import { localizeString } from '#/core/texts/localizeString';
import { isPromotionRow } from '#/ordering/menuSections';
import type { MenuRow } from '#/ordering/menuSections';
import { DisruptiveItems } from '#/screens/menu/disruptive/DisruptiveItems';
import { MenuProductRow } from '#/screens/menu/list/MenuProductRow';
import { useIncrementalRows } from '#/screens/menu/list/useIncrementalRows';
import type { RowInCategory } from '#/screens/menu/search/useMenuSearch';
import { Card } from '#/ui-kit/components/layout/Card';
import { Text } from '#/ui-kit/components/texts/Text';
import { spacing } from '#/ui-kit/theme/theme';

type Props = {
  results: RowInCategory[];
  isDisruptive: (row: MenuRow) => boolean;
  onItemPress: (row: RowInCategory) => void;
};

/** What a search has found on the menu, without the categories' titles. */
export function MenuSearchResults({ results, isDisruptive, onItemPress }: Props) {
  const arrived = useIncrementalRows(results.length);
  const problem =
    results.length === 0 ? localizeString('orderMenuScreen.noSearchResults') : undefined;
  useAnnouncement(problem);

  if (problem) {
    return (
      <Card style={styles.nothing}>
        <Text type="large" role="alert">
          {problem}
        </Text>
      </Card>
    );
  }
  return results.slice(0, arrived).map((row, index) => {
    // A product may be in several categories.
    const key = `${row.categoryId}:${row.posItemId}`;
    const props = { isLastChild: index === results.length - 1, onPress: () => onItemPress(row) };
    if (!isPromotionRow(row) && isDisruptive(row)) {
      return <DisruptiveItems key={key} rows={[row]} onItemPress={props.onPress} {...props} />;
    }
    return <MenuProductRow key={key} row={row} {...props} />;
  });
}

const styles = StyleSheet.create({
  nothing: { margin: spacing.medium },
});
